import { expect, it } from 'vitest';
import { convert } from '../../../base/persistent';
import { boldParts } from '../../markup';
import { noticeTarget, type Notice } from './noticeTarget';

const notice = (action: string, router: string[], more: object = {}) =>
  convert({ action, router, objectId: 'o', extend: '', ...more }) as Notice;
const page = (url: unknown) => ({ extend: ` ${JSON.stringify({ url })} ` });

it.each([
  ['a comment, its id from the record', notice('comment', ['g', 'e']), 'FeedDetailScreen', { groupId: 'g', entryId: 'e', commentId: 'o' }],
  ['a comment, its id from the way there', notice('comment', ['g', 'e', 'c']), 'FeedDetailScreen', { entryId: 'e', commentId: 'c' }],
  ['a way that names one place twice', notice('like', ['g', 'g', 'e']), 'FeedDetailScreen', { groupId: 'g', entryId: 'e', commentId: '' }],
  ['a new entry', notice('add', ['g']), 'DetailGroupScreen', { groupId: 'g', objectId: 'o', fromNotify: true }],
  ['a new membership', notice('add_member', ['g']), 'DetailGroupScreen', { groupId: 'g' }],
  ['a page outside', notice('make_order', [], page('https://x.vn/a')), 'PageKuv', { url: 'https://x.vn/a' }],
  ['a page that would run something', notice('make_order', ['g'], page('javascript:alert(1)')), 'DetailGroupScreen', { groupId: 'g' }],
  ['a broken address', notice('make_order', ['g'], { extend: '{"url":' }), 'DetailGroupScreen', { groupId: 'g' }],
])('%s leads to its screen', (_, record, route, params) => {
  expect(noticeTarget(record, false)).toMatchObject({ route, params });
});

it('a tablet shows entries within their group; a notice without any place leads nowhere', () => {
  expect(noticeTarget(notice('add', ['g']), true)).toMatchObject({ route: 'DetailGroupScreen', params: { groupId: 'g', entryId: 'o' }, groupId: 'g' });
  expect(noticeTarget(notice('make_order', [], page('ftp://x')), false)).toBeUndefined();
  expect(noticeTarget(notice('add', 'g' as never), false)).toBeUndefined();
});

it('of markup, only bold text and entities count', () => {
  expect(boldParts('<b>An &amp; Bình</b> đã gửi <i>1 &lt; 2</i>')).toEqual([
    { text: 'An & Bình', isBold: true },
    { text: ' đã gửi <i>1 < 2</i>', isBold: false },
  ]);
});
