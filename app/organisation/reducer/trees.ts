import { Map, OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import type { Id, PersistentMap } from '../../base/types';
import type { TreeTypes } from '../actions/trees';

type Tree = Map<Id, PersistentMap>;
const idsOf = listSliceSelectors.getItemIds;

/** The children of a removed node move up to the top, in front. A fresh answer lists them under the bare node id. */
const removeNode: Handler<PersistentMap> = (state, { payload: { parentId: rootId, groupId } }) => {
  const tree = state.get(rootId) as Tree | undefined;
  const holder = tree?.findKey((_, nodeId) => idsOf(tree, nodeId).has(groupId));
  const next = state.delete(groupId);
  if (!tree || holder === undefined) return next;
  const without = tree.setIn([holder, 'itemIds'], idsOf(tree, holder).delete(groupId));
  return next.set(rootId, without.setIn(['-1', 'itemIds'], idsOf(state, groupId).union(idsOf(without, '-1'))));
};

export const createTreeReducer = (types: TreeTypes): Reducer =>
  createReducer<PersistentMap>(Map(), {
    [types.ADD_LIST]: (state, { payload }) => state.set(payload.parentId, payload.hasGroupChild ?? Map()),
    [types.REMOVE]: removeNode,
    [types.UPDATE_ORDER]: (state, { payload }) =>
      state.setIn([payload.parentId, payload.parentGroupId, 'itemIds'], OrderedSet(payload.itemIds)),
    [types.UPDATE_ROOT]: (state, { payload }) => state.set(payload.rootId, payload.data).delete('-1'),
  });
