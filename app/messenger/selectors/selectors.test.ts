import { OrderedSet } from 'immutable';
import { expect, it } from 'vitest';
import { convert } from '../../base/persistent';
import type { RootState } from '../../base/types';
import { getIdsDB, searchUserIds } from '../../organisation/selectors';
import { getThreadGroupIds, newSearchUserIds, threadUserIdsSelector, userThreadIdsSelector } from '.';
import { isOwnThreadFound, searchGroupIdsByKey, searchUserIdsAll, searchUserIdsRecent } from './userSearch';

const person = (id: string, fullName?: string, account = `tk${id}`) => [id, { data: { id, fullName, account } }];

const stateWith = (searchMemberKey = '') =>
  convert({
    meId: { id: '1' },
    current: { companyId: 'town' },
    globalUi: { searchKey: { searchMemberKey } },
    User: Object.fromEntries([
      person('1', 'Lê Ánh'),
      person('2', 'Trần Ánh'),
      person('3', 'Ánh Đỗ', 'do.tl'),
      person('4'),
      person('5', 'Nguyễn Bình', 'anhbinh'),
      person('6', 'Công dân Bình An'),
    ]),
    HasUser: { town: { itemIds: ['6', '5', '4', '3', '2', '1', '?'] } },
    HasUserSearch: { town: { itemIds: ['6', '5', '3', '?'] } },
    userThreadIds: { 1: { itemIds: ['cid.3', 'gid.a', 'cid.2'] }, '1_group': { itemIds: ['gid.a', 'gid.b', 'gid.gone'] } },
    threads: { 'gid.a': { data: { name: 'Tổ Ánh Sáng' } }, 'gid.b': { data: { name: 'Trực' } } },
    threadUserIds: {
      'cid.3': { itemIds: ['3', '1'], items: { 1: { data: { lastRead: 5, lastReceived: 7 } } } },
      'gid.a': { itemIds: ['1'], items: { 1: { data: { lastRead: 7, lastReceived: 7 } } } },
      'cid.2': { itemIds: ['1', '2'], items: { 1: { data: { lastReceived: 7 } } } },
    },
  }) as RootState;

it('finds people by name or account, with or without accents, and groups by name', () => {
  const state = stateWith('anh');
  expect([...searchUserIds(state, 'anh')]).toEqual(['5', '3', '2']);
  expect([...searchUserIds(state, '', OrderedSet(['5']), 2)]).toEqual(['6', '3']);
  expect([...searchUserIdsRecent(state, 'ÁNH')]).toEqual(['3', '2']);
  expect([...searchUserIdsAll(state, 'anh')]).toEqual(['5']);
  expect(['le anh', 'transfer', 'binh'].map((key) => isOwnThreadFound(state, key))).toEqual([true, true, false]);
  expect([...getIdsDB(state)]).toEqual(['5']);
  expect([...searchGroupIdsByKey(state)]).toEqual(['gid.a']);
  expect([...searchGroupIdsByKey(stateWith())]).toEqual([]);
});

it('knows the other one of a direct thread, what is unread, and which groups are gone', () => {
  const state = stateWith();
  const { getOtherUserId, getUnRead } = threadUserIdsSelector;
  expect(['cid.3', 'cid.2', 'cid.9', undefined].map((id) => getOtherUserId(state, id, '1'))).toEqual(['3', '2', '9', null]);
  expect([...userThreadIdsSelector.getListThreadUnread(state, '1')]).toEqual(['cid.3']);
  expect([...userThreadIdsSelector.getConversationIds(state, '1_group')]).toEqual(['gid.a', 'gid.b']);
  expect(['cid.3', 'gid.a', 'cid.2'].map((id) => getUnRead(state, id, '1'))).toEqual([false, true, false]);
});

it('finds the conversation that the user has with just these people', () => {
  const state = stateWith();
  expect([...getThreadGroupIds(state, '1', ['3'])]).toEqual(['cid.3']);
  expect([...getThreadGroupIds(state, '1', [], 'to anh sang')]).toEqual(['gid.a']);
  expect([...getThreadGroupIds(state, '1', [], 'Trực')]).toEqual([]);
});

it('finds locked users by account, then by name, those first with whom the user has to do', () => {
  const people = { a: ['anh.tl', 'Ánh'], b: ['anz', 'Z'], c: ['anc', 'C'], d: ['nam', 'Hoàng An'], e: ['an', 'E'], f: ['ana', 'F'], g: ['any', 'G'] };
  const lockedIn = (text: string, accounts: Record<string, string[]>) =>
    stateWith(text).merge(
      convert({
        User: Object.fromEntries(Object.entries(accounts).map(([id, [account, fullName]]) => person(id, fullName, account))),
        HasUserLock: { town: { itemIds: [...Object.keys(accounts), '?'] } },
        HasUserDepartment: { 1: { itemIds: ['dept'] } },
        HasUser: { dept: { itemIds: ['g', 'c'] } },
        userThreadIds: { 1: { itemIds: ['cid.b', 'gid.f'] } },
      }) as RootState,
    );
  expect([...newSearchUserIds(lockedIn('an', people))]).toEqual(['e', 'b', 'c', 'g', 'f', 'a', 'd']);
  expect([...newSearchUserIds(lockedIn('Án', people))]).toEqual([]);
  // Nobody's account fits an empty text, but every name does.
  expect(newSearchUserIds(lockedIn('', people)).last()).toBe('a');

  const crowd = Object.fromEntries(Array.from({ length: 30 }, (_, index) => [`u${index}`, [`an${String(99 - index)}`, '']]));
  const found = [...newSearchUserIds(lockedIn('an', crowd).setIn(['userThreadIds', '1', 'itemIds'], OrderedSet(Object.keys(crowd).map((id) => `cid.${id}`))))];
  expect([found.length, found[0], found.at(-1)]).toEqual([15, 'u19', 'u5']);
});
