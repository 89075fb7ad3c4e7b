import { Map, OrderedSet, Seq } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { settings } from '../../settings';
import { getCompanyId, getSearchKeyUser } from '../../shell/selectors';
import type { User } from '../types';
import { foldVietnamese } from './foldVietnamese';
import { getMeId } from './me';
import { threadsSelector } from './threads';
import { userThreadIdsSelector } from './userThreads';
import { usersSelector } from './users';

const NO_IDS = OrderedSet<Id>();
const matches = (text: string, foldedKey: string) => foldVietnamese(text).includes(foldedKey);

const companyUsers = bindSelectors(listSliceSelectors, [stateKeys.companyUserIds]);
const getDirectoryIds = (state: RootState) => companyUsers.getItemIds(state, getCompanyId(state));
const pickUsers = memoizeLast((ids: OrderedSet<Id>, users: PersistentMap) => users.filter((_, id) => ids.has(id)));

/** The directory of each company. */
export const companyUserIdsSelector = {
  ...companyUsers,
  getAllId: getDirectoryIds,
  getAll: (state: RootState) => pickUsers(getDirectoryIds(state), usersSelector.getAll(state)),
};

const foundUsers = bindSelectors(listSliceSelectors, ['HasUserSearch']);

/** The users of the latest answer about a company's directory. */
export const hasUserSearchSelector = {
  ...foundUsers,
  getAllId: (state: RootState) => foundUsers.getItemIds(state, getCompanyId(state)),
};
