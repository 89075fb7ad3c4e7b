import { Map, OrderedSet } from 'immutable';
import { OBJECT_API } from '../../base/actions';
import { itemIdsOf } from '../../base/edgeState';
import { createReducer } from '../../base/reducer';
import { OBJECT_POST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { Id, NormalisedPayload, PersistentMap, PostResult, StoreAction } from '../../base/types';

/** Where the entries of one tag of a group are listed. */
export const tagListKey = (groupId: Id, tagId: Id) => `${groupId}_${tagId}`;

type Ids = OrderedSet<Id>;

/** Changes the loaded lists of a new entry's tags. */
function changeTabs(state: PersistentMap, intent: StoreAction, change: (ids: Ids, offlineId: Id) => Ids): PersistentMap {
  const { parentId = '', offlineId, mainStateKey } = intent.condition;
  const tags = (intent.payload as NormalisedPayload | undefined)?.[stateKeys.HasTag] as PersistentMap | undefined;
  if (mainStateKey !== stateKeys.HasEntry || !tags?.has(offlineId)) return state;
  const keys = itemIdsOf(tags.get(offlineId)).map((tagId) => tagListKey(parentId, tagId));
  return keys.reduce(
    (next, key) => (next.has(key) ? next.setIn([key, 'itemIds'], change(itemIdsOf(next.get(key)), offlineId)) : next),
    state,
  );
}

/** The generic layer lists a new entry in its group; the tabs of its tags show it as well. */
export const tabs = createReducer<PersistentMap>(Map(), {
  [OBJECT_API.POST_UI]: (state, intent) =>
    changeTabs(state, intent, (ids, offlineId) => (ids.has(offlineId) ? ids : OrderedSet([offlineId]).union(ids))),
  [OBJECT_POST.AFTER_UPDATE_STATE_API]: (state, { payload, original }) => {
    const [receipt] = payload as PostResult;
    const id = String(receipt?.id);
    return changeTabs(state, original as StoreAction, (ids, offlineId) => ids.map((listed) => (listed === offlineId ? id : listed)));
  },
});
