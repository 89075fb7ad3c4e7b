import { expect, test } from 'vitest';
import { toPersistent } from '../../base/persistent';
import type { Entry } from '../types';
import { readQuote } from './comments/quotedComment';
import { getEntryThumbnail } from './thumbnail';

const quoted = { data: { content: 'Cống "cũ" 100%', userId: 7, createdTime: 5 } };
const read = { content: 'Cống "cũ" 100%', userId: '7', createdTime: 5 };

test.each([
  ['encoded for an address', encodeURIComponent(JSON.stringify(quoted)), read],
  ['plain, with a percent sign', JSON.stringify(quoted), read],
  ['no record', '"text"', undefined],
  ['no JSON', '%7Bbroken', undefined],
  ['nothing', '', undefined],
])('a quote that is %s', (_, quote, expected) => expect(readQuote(quote)).toEqual(expected));

const picture = { type: 'IMAGE', data: { url: 'https://f.vn/1' } };

test.each([
  ['begins with a picture', { entities: [picture] }, 'https://f.vn/1'],
  ['has one only later', { entities: [{ type: 'LINK', data: { url: 'https://vn' } }, picture] }, undefined],
  ['has no address for it', { entities: [{ type: 'IMAGE' }] }, undefined],
  ['names a picture on the phone', { entities: [{ type: 'IMAGE', data: { url: 'file:///photo' } }] }, undefined],
  ['has no pictures', {}, undefined],
])('a piece of news whose text %s', (_, detailMd, address) => {
  const entry = toPersistent({ data: { detailMd: JSON.stringify(detailMd) } }) as unknown as Entry;
  expect(getEntryThumbnail(entry)).toBe(address);
});
