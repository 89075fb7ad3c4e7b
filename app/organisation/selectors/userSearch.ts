import { OrderedSet, type Collection } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { foldVietnamese } from '../../base/foldVietnamese';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import type { User } from '../../organisation/types';
import { getCompanyId } from '../../session/selectors';
import { getMeId } from '../../session/selectors/me';
import { settings } from '../../settings';
import { usersSelector } from './users';

const NO_IDS = OrderedSet<Id>();
/** Whether a text has the folded key in it, however it is written. */
export const matches = (text: string, foldedKey: string) => foldVietnamese(text).includes(foldedKey);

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

export const isFound = (user: User | undefined, foldedKey: string) =>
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
