import { OrderedSet, type Collection } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { settings } from '../../settings';
import { getCompanyId, getSearchKeyUser } from '../../shell/selectors';
import { isDirectThread, OWN_THREAD_NAME, partnerIdOf } from '../ids';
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
const hasUserSearchSelector = {
  ...foundUsers,
  getAllId: (state: RootState) => foundUsers.getItemIds(state, getCompanyId(state)),
};

/** People can be searched for once both of their names are known. */
const isSearchable = (user: User | undefined): user is User => Boolean(user?.getIn(['data', 'account']) && user.getIn(['data', 'fullName']));

const isFound = (user: User | undefined, foldedKey: string) =>
  isSearchable(user) &&
  (matches(user.get('data').get('account') ?? '', foldedKey) || matches(user.get('data').get('fullName') ?? '', foldedKey));

const searchDirectory = memoizeLast(
  (ids: OrderedSet<Id>, users: PersistentMap, meId: Id, key: string, excludedIds: Collection<unknown, Id>, limit: number) =>
    ids
      .toSeq()
      .filter((id) => id !== meId && !excludedIds.includes(id) && isFound(users.get(id), key))
      .take(limit)
      .toOrderedSet(),
);

/** The first people of the company who fit a folded key, in the order of its directory. */
export const searchUserIds = (state: RootState, key = '', excludedIds: Collection<unknown, Id> = NO_IDS, limit = 15) =>
  searchDirectory(getDirectoryIds(state), usersSelector.getAll(state), getMeId(state), key, excludedIds, limit);

const partnersIn = memoizeLast((threadIds: OrderedSet<Id>) =>
  threadIds.filter(isDirectThread).map(partnerIdOf),
);

/** Whom the user has a direct thread with, the latest first. */
export const getUserIdsByRecent = (state: RootState) =>
  partnersIn(userThreadIdsSelector.getItemIds(state, getMeId(state)));

const searchAmong = () =>
  memoizeLast((ids: Collection<unknown, Id>, users: PersistentMap, meId: Id, key: string) =>
    ids
      .valueSeq()
      .filter((id) => id !== meId && isFound(users.get(id), key))
      .toOrderedSet(),
  );

const searchPartners = searchAmong();
const searchOthers = searchAmong();
const strangersIn = memoizeLast((users: PersistentMap, partners: OrderedSet<Id>) =>
  users.keySeq().filter((id) => !partners.has(id)).toOrderedSet(),
);

export const searchUserIdsRecent = (state: RootState, key = '') =>
  searchPartners(getUserIdsByRecent(state), usersSelector.getAll(state), getMeId(state), foldVietnamese(key));

/** Everyone else whom this client knows, of whatever company. */
export const searchUserIdsAll = (state: RootState, key = '') => {
  const users = usersSelector.getAll(state);
  return searchOthers(strangersIn(users, getUserIdsByRecent(state)), users, getMeId(state), foldVietnamese(key));
};

/** Whether the user's thread with themselves fits, by its name or by theirs. */
export const isOwnThreadFound = (state: RootState, key = '') => {
  const foldedKey = foldVietnamese(key);
  return matches(OWN_THREAD_NAME, foldedKey) || isFound(usersSelector.get(state, getMeId(state)), foldedKey);
};

const pickSuggested = memoizeLast((ids: OrderedSet<Id>, users: PersistentMap) => {
  const hidden = foldVietnamese(settings.neverSuggestedName);
  return ids.filter((id) => {
    const data = (users.get(id) as User | undefined)?.get('data');
    const account = data?.get('account');
    return Boolean(account) && !account?.includes('.tl') && foldVietnamese(data?.get('fullName')) !== hidden;
  });
});

/** Whom the thread list may suggest to talk to. */
export const getIdsDB = (state: RootState) =>
  pickSuggested(hasUserSearchSelector.getAllId(state), usersSelector.getAll(state));

const searchGroups = memoizeLast((ids: OrderedSet<Id>, threads: PersistentMap, foldedKey: string) =>
  ids.filter((id) => threads.has(id) && matches(String(threads.getIn([id, 'data', 'name']) ?? ''), foldedKey)),
);

/** The user's group threads whose name fits what was typed into the member search. */
export const searchGroupIdsByKey = (state: RootState) => {
  const key = getSearchKeyUser(state);
  if (!key) return NO_IDS;
  return searchGroups(userThreadIdsSelector.getGroupItemIds(state, getMeId(state)), threadsSelector.getAll(state), foldVietnamese(key));
};
