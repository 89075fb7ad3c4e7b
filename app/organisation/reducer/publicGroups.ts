import { Map } from 'immutable';
import { EDGE_ACTIONS } from '../../base/edgeActions';
import { itemIdsOf } from '../../base/edgeState';
import { mergeDeepOverwriteLists } from '../../base/persistent';
import type { Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap, StoreAction } from '../../base/types';

const PUBLIC = 'publicGroups';

/** Own groups come first, with what is known of the user in them. */
function withPublic(own: PersistentMap, open: PersistentMap | undefined): PersistentMap {
  if (!open) return own;
  return own
    .set(PUBLIC, open)
    .set('itemIds', itemIdsOf(own).union(itemIdsOf(open)))
    .set('items', mergeDeepOverwriteLists(open.get('items', Map()), own.get('items', Map())));
}

/**
 * The company's public groups stand in the user's own list as well. Either part can be read anew without taking the
 * other's place, so the list remembers which groups are there for everyone.
 */
export const joinPublicGroups =
  (reducer: Reducer): Reducer =>
  (state, action) => {
    const { type, payload, condition } = action as StoreAction<{ objectIds: PersistentMap }>;
    const { stateKey, searchKey, mergeStateKeys } = condition ?? {};
    if (!state || type !== EDGE_ACTIONS.ADD_LIST || stateKey !== stateKeys.HasGroup || !searchKey) return reducer(state, action);
    if (mergeStateKeys?.includes(stateKeys.HasGroup)) {
      return state.update(searchKey, Map(), (own) => withPublic(own as PersistentMap, payload.objectIds.first()));
    }
    return reducer(state, action).update(searchKey, (own: PersistentMap) => withPublic(own, own.get(PUBLIC)));
  };
