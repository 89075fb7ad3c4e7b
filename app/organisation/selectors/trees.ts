import { Map } from 'immutable';
import { itemIdsOf, listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';

/** Everything below a node, depth first and each once. */
export function* walkTree(tree: PersistentMap, nodeId: Id, seen = new Set<Id>()): Generator<Id> {
  for (const id of listSliceSelectors.getItemIds(tree, nodeId)) {
    if (seen.has(id)) continue;
    seen.add(id);
    yield id;
    yield* walkTree(tree, id, seen);
  }
}

const NO_TREE: PersistentMap = Map();

/** Trees hold, for each root, the children of each of its nodes; "-1" stands for the top. */
function treeSelectors(stateKey: string) {
  // The generic list read looks for a window of the list, and finds none.
  const trees = { ...bindSelectors(listSliceSelectors, [stateKey]), ...bindSelectors(objectSelectors, [stateKey]) };
  const getItems = (state: RootState, rootId: Id) => trees.get(state, rootId) ?? NO_TREE;
  const getItemIds = (state: RootState, rootId: Id, nodeId: Id) => listSliceSelectors.getItemIds(getItems(state, rootId), nodeId);
  return {
    ...trees,
    getItems,
    getItemIds,
    getCountChild: (state: RootState, rootId: Id, nodeId: Id) => getItemIds(state, rootId, nodeId).size,
    getItemIdsChild: (state: RootState, nodeId: Id) => itemIdsOf(getItems(state, nodeId)),
  };
}

/** The root of the tree that a company's leadership arranged. */
export const searchKeyGroupChild = 'lanhdao';

export const groupChildSelectors = {
  ...treeSelectors(stateKeys.HasGroupChild),
  /** Whether a setting is on in any of the groups. */
  getChildRender: (state: RootState, groupIds: Iterable<Id>, configKey: string) =>
    [...groupIds].some((id) => state.getIn([stateKeys.Group, id, 'config', configKey])) || undefined,
};
export const appChildSelectors = treeSelectors(stateKeys.HasAppChild);
