import { OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { decodeRecord } from './json';

const typeNameOf = (tag: PersistentMap | undefined) => {
  const info: unknown = tag?.getIn(['data', 'info']);
  return info ? decodeRecord(info)?.typeName : '';
};

const levelTypes = memoizeLast((lists: PersistentMap, tags: PersistentMap, tagId: Id): Record<string, unknown> => {
  const childrenOf = (id: Id) => listSliceSelectors.getItemIds(lists, id);
  const types: Record<string, unknown> = {};
  let seen = OrderedSet<Id>();
  let level = childrenOf(tagId);
  for (let depth = 0; !level.isEmpty(); depth++) {
    types[`level${depth}`] = typeNameOf(tags.get(level.last()!));
    seen = seen.union(level);
    // A tag that is its own ancestor would go round for ever.
    level = level.toList().flatMap(childrenOf).toOrderedSet().subtract(seen);
  }
  return types;
});

export const tagIdsSelector = {
  ...bindSelectors(listSliceSelectors, [stateKeys.HasTag]),
  /** What the tags below one are, level by level: `{ level0: 'Lĩnh vực' }`. */
  getListTypeNew: (state: RootState, tagId: Id = '') =>
    levelTypes(state.get(stateKeys.HasTag), state.get(stateKeys.Tag), tagId),
};
