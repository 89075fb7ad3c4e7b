import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { HAS_COLLECTION, SAVE_UI_MOBILE } from '../actions/collections';

const countBy = (step: number) => (total: unknown) => Math.max(0, Number(total ?? 0) + step);
const idsAt = (state: PersistentMap, objectId: Id) => state.getIn([objectId, 'itemIds'], OrderedSet()) as OrderedSet<Id>;

export const collectionReducers = {
  [stateKeys.Collection]: createObjectKeyReducer(stateKeys.Collection),
  [stateKeys.HasCollection]: createEdgeKeyReducer(
    stateKeys.HasCollection,
    createReducer<PersistentMap>(Map(), {
      [HAS_COLLECTION.ADD]: (state, { payload: { objectId, collectionId } }) =>
        state.update(objectId, Map(), (slice) =>
          (slice as PersistentMap)
            .update('itemIds', OrderedSet(), (ids) => OrderedSet([collectionId]).union(ids as OrderedSet<Id>))
            .update('total', countBy(idsAt(state, objectId).has(collectionId) ? 0 : 1)),
        ),
      [HAS_COLLECTION.REMOVE]: (state, { payload: { objectId, collectionId } }) =>
        idsAt(state, objectId).has(collectionId)
          ? state
              .updateIn([objectId, 'itemIds'], (ids) => (ids as OrderedSet<Id>).delete(collectionId))
              .updateIn([objectId, 'total'], countBy(-1))
          : state,
    }),
  ),
  save_ui: createReducer<PersistentMap>(Map<string, unknown>({ visibleCreate: false }), {
    [SAVE_UI_MOBILE.UPDATE_NOTIFY_TEXT]: (state, { payload }) => state.set('notifyText', payload.text),
  }),
};
