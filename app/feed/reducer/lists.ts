import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { toMap } from '../../base/persistent';
import { createReducer, type Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { HISTORY, SEEN_ACTION } from '../actions/history';
import { PIN_ENTRY } from '../actions/pins';
import { HAS_TAG_UI, TAG_UI } from '../actions/tags';

const hasPinReducer = createEdgeKeyReducer(
  stateKeys.HasPin,
  createReducer<PersistentMap>(Map(), {
    [PIN_ENTRY.PIN_ENTRY]: (state, { payload: { groupId, entryId, data } }) =>
      state.hasIn([groupId, 'itemIds'])
        ? state.updateIn([groupId, 'itemIds'], (ids) => OrderedSet([entryId]).union(ids as OrderedSet<unknown>))
        : state.mergeDeep(toMap(data?.[stateKeys.HasPin])),
    [PIN_ENTRY.UNPIN_ENTRY]: (state, { payload: { groupId, entryId } }) =>
      state.has(groupId) ? state.setIn([groupId, 'itemIds'], itemIdsOf(state.get(groupId)).delete(entryId)) : state,
  }),
);

const hasVersionReducer = createEdgeKeyReducer(
  stateKeys.hasVersion,
  createReducer<PersistentMap>(Map(), {
    [HISTORY.ADD_LIST]: (state, { payload }) => state.merge(toMap(payload.hasVersion)),
    [HISTORY.REMOVE_LIST]: (state, { original }) => state.delete((original as unknown as { parentId: string }).parentId),
  }),
);

const hasSeenReducer = createEdgeKeyReducer(
  stateKeys.HasSeen,
  createReducer<PersistentMap>(Map(), {
    [SEEN_ACTION.SEEN]: (state, { payload: { parentId, meId } }) =>
      state.update(parentId, Map(), (seen) => {
        const list = seen as PersistentMap;
        if (itemIdsOf(list).has(meId)) return list;
        return list.set('itemIds', itemIdsOf(list).add(meId)).set('total', Number(list.get('total') ?? 0) + 1);
      }),
  }),
);

const tagReducer = createObjectKeyReducer(
  stateKeys.Tag,
  createReducer<PersistentMap>(Map(), {
    [TAG_UI.UPDATE]: (state, { payload }) => state.merge(toMap(payload.data)),
  }),
);

const hasTagReducer = createEdgeKeyReducer(
  stateKeys.HasTag,
  createReducer<PersistentMap>(Map(), {
    [HAS_TAG_UI.ADD]: (state, { payload: { id, groupId, parentId } }) =>
      (state.has(groupId) ? state.setIn([groupId, 'itemIds'], itemIdsOf(state.get(groupId)).delete(id)) : state).update(
        parentId,
        Map(),
        (list) => (list as PersistentMap).set('itemIds', OrderedSet([id]).union(itemIdsOf(list as PersistentMap))),
      ),
    [HAS_TAG_UI.UPDATE]: (state, { payload: { rootId, data } }) =>
      // Its search stays: that tells a group without tags from one that wasn't answered.
      state.set(rootId, toMap(data).set('searchParams', state.getIn([rootId, 'searchParams'], Map()))).delete('-1'),
  }),
);

export const listReducers: Record<string, Reducer> = {
  HasPin: hasPinReducer,
  HasVersion: hasVersionReducer,
  HasSeen: hasSeenReducer,
  Tag: tagReducer,
  HasTag: hasTagReducer,
};
