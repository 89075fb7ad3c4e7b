import { OrderedSet } from 'immutable';
import { expect, it } from 'vitest';
import { convert } from '../../base/persistent';
import type { RootState } from '../../base/types';
import { getIdsDB, searchUserIds } from '../../organisation/selectors';
import { threadUserIdsSelector, userThreadIdsSelector } from '.';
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

it('knows the other one of a direct thread, and what is unread', () => {
  const state = stateWith();
  const { getOtherUserId, getUnRead } = threadUserIdsSelector;
  expect(['cid.3', 'cid.2', 'cid.9', undefined].map((id) => getOtherUserId(state, id, '1'))).toEqual(['3', '2', '9', null]);
  expect([...userThreadIdsSelector.getListThreadUnread(state, '1')]).toEqual(['cid.3']);
  expect(['cid.3', 'gid.a', 'cid.2'].map((id) => getUnRead(state, id, '1'))).toEqual([false, true, false]);
});
