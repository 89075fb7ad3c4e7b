import type { OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { SAVE_TYPE_ROLES } from '../collectionConstants';

const { OWNER, DISTRIBUTOR, VIEWER } = SAVE_TYPE_ROLES;

/** The ids of a list whose items give the user one of the roles, the last one first. */
const idsByRole = (...wanted: string[]) =>
  memoizeLast((lists: PersistentMap, key: string): OrderedSet<Id> =>
    listSliceSelectors
      .getItemIds(lists, key)
      .reverse()
      .filter((id) => {
        const roles = listSliceSelectors.getItemField(lists, key, id, 'roles') as Iterable<string> | undefined;
        return [...(roles ?? [])].some((role) => wanted.includes(role));
      }),
  );

const getCollectionIds = idsByRole(DISTRIBUTOR, OWNER);
const withoutHolders = memoizeLast((ids: OrderedSet<Id>, holders: OrderedSet<Id>) => ids.subtract(holders));

/** Under a user's id their collections, under an object's id those that hold it. */
export const hasCollectionSelector = bindSelectors(
  {
    ...listSliceSelectors,
    getMyCollectionIds: idsByRole(OWNER),
    getShareCollectionIds: idsByRole(DISTRIBUTOR, VIEWER),
    /** Those that the user may add to. */
    getCollectionIds,
    getCollectionIdOther: (lists: PersistentMap, key: string, objectId: Id) =>
      withoutHolders(getCollectionIds(lists, key), listSliceSelectors.getItemIds(lists, objectId)),
  },
  [stateKeys.HasCollection],
);

const collections = bindSelectors(objectSelectors, [stateKeys.Collection]);
const pick = (state: RootState, ids: OrderedSet<Id>) => collections.getAll(state).filter((_, id) => ids.has(id));

export const collectionSelector = {
  ...collections,
  getCollectionName: (state: RootState, collectionId: Id) => collections.getField(state, collectionId, 'name') as string | undefined,
  getCollectionType: (state: RootState, collectionId: Id) => collections.getField(state, collectionId, 'type'),
  getMyCollections: (state: RootState, key: string) => pick(state, hasCollectionSelector.getMyCollectionIds(state, key)),
  getShareCollections: (state: RootState, key: string) => pick(state, hasCollectionSelector.getShareCollectionIds(state, key)),
};
