import { expect, it } from 'vitest';
import { combineReducers } from '../../base/reducer';
import { objectActions } from '../../base/objectState';
import { convert } from '../../base/persistent';
import type { PersistentMap, StoreAction } from '../../base/types';
import { entry, entryPendingUi, inFeed, pinEntry, updateSeen } from '../actions';
import { entrySelector } from '../selectors';
import { feedReducers } from '.';

const reduce = combineReducers(feedReducers);
const listed = (...itemIds: string[]) => ({ itemIds, total: itemIds.length });
const before = convert({
  Entry: { a: { data: { id: 'a', userId: 'me', createdTime: 5, extend: '{"state":1}' } }, b: { data: { id: 'b' }, isHide: true } },
  HasEntry: { g: listed('a', 'b') },
  HasUnapprovalStatus: { page: listed('a') },
  InFeed: { me_5: listed('a', 'b') },
  HasPin: { g: listed('a', 'b') },
  HasSeen: { a: listed('1') },
}) as PersistentMap;
const posted = convert({ data: { id: 'n', userId: 'me' } }) as PersistentMap;

it.each([
  ['moves a listed entry to the front of its page', entry.addEntryBlog('g', 'b'), ['HasEntry', 'g', 'itemIds'], ['b', 'a']],
  ['drops versions without touching any list', entry.removeList({ ids: ['b'] }), ['HasEntry', 'g', 'itemIds'], ['a', 'b']],
  ['hides what is hidden already', entry.hide({ parentId: 'g', id: 'b', isUnHide: false }), ['Entry', 'b', 'isHide'], true],
  ['counts what still waits for approval', entryPendingUi.approvalEntry('a', 'page'), ['HasUnapprovalStatus', 'page', 'total'], 0],
  ['leaves that number alone when told twice', entryPendingUi.approvalEntry('gone', 'page'), ['HasUnapprovalStatus', 'page', 'total'], 1],
  ['takes an entry out of the user’s feed', inFeed.removeFeed('g', 'a', 'me', '5'), ['InFeed', 'me_5', 'itemIds'], ['b']],
  ['notes in a feed where the entry was posted', inFeed.add({ parentId: 'g', objEntry: posted, dataCompanion: { permissions: ['x'], roles: undefined } }), ['InFeed', 'me', 'items', 'n', 'data', 'groupId'], 'g'],
  ['pins a pinned entry anew', pinEntry.pin('g', 'b', {}), ['HasPin', 'g', 'itemIds'], ['b', 'a']],
  ['counts each reader once', updateSeen('a', '1'), ['HasSeen', 'a', 'total'], 1],
])('%s', (_, action, path, expected) => {
  const value = reduce(before, action as unknown as StoreAction).getIn(path);
  expect(JSON.parse(JSON.stringify(value))).toEqual(expected);
});

it('tells apart whose entries are wanted, and since when', () => {
  const wanted = (id: string, filter: number, since?: number) => entrySelector.getEntryByMe(before, id, 'me', filter, since);
  expect([wanted('a', 2), wanted('a', 3), wanted('b', 2), wanted('b', 3), wanted('a', 1, 4), wanted('a', 1, 5)]).toEqual([true, false, false, true, false, true]);
});

it.each([
  ['another beginning without the whole', { version: 1, data: { content: 'Mới' } }, undefined],
  ['the same beginning without the whole', { version: 1, data: { content: 'Cũ' } }, 'Cũ, và dài'],
  ['the same beginning of a later version', { version: 2, data: { content: 'Cũ' } }, undefined],
  ['both', { version: 2, data: { content: 'Mới', detail: 'Mới, và dài' } }, 'Mới, và dài'],
  ['neither', { data: { unread: 1 } }, 'Cũ, và dài'],
])('holds as much of a long text as is still so when an answer has %s', (_, answered, detail) => {
  const state = before.setIn(['Entry', 'a'], convert({ version: 1, data: { id: 'a', content: 'Cũ', detail: 'Cũ, và dài' } }));
  expect(reduce(state, objectActions.addList({ a: answered }, 'Entry') as StoreAction).getIn(['Entry', 'a', 'data', 'detail'])).toBe(detail);
});
