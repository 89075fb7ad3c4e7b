import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf } from '../../base/edgeState';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { buildReactionAll, buildReactionTypes, REACTION } from '../actions/reactions';
import { statePaths } from '../reactionTypes';

const create = (stateKey: string, handlers: Record<string, Handler<PersistentMap>>) =>
  createEdgeKeyReducer(stateKey, createReducer<PersistentMap>(Map(), handlers));

const updateReactors: Handler<PersistentMap> = (state, { payload: { parentId, meId, type } }) => {
  const list = state.get(parentId) as PersistentMap | undefined;
  if (!list) return type === 0 ? state : state.merge(buildReactionAll(meId, parentId, type).ReactionAll as PersistentMap);
  const typePath = ['items', meId, 'data', 'type'];
  const [before, now] = [Boolean(list.getIn(typePath)), type !== 0].map(Number) as [number, number];
  const ids = itemIdsOf(list);
  return state.set(
    parentId,
    list
      .setIn(typePath, type)
      .set('itemIds', now ? ids.add(meId) : ids.delete(meId))
      .set('total', Number(list.get('total') ?? 0) + now - before),
  );
};

const [all, ...kinds] = statePaths;

export const reactionReducers: Record<string, Reducer> = {
  [all]: create(all, { [REACTION.UPDATE_ME_REACT_TYPE]: updateReactors }),
  // They are read afresh when somebody next looks at them.
  ...Object.fromEntries(
    kinds.map((kind) => [kind, create(kind, { [REACTION.UPDATE_ME_REACT_TYPE]: (state, { payload }) => state.delete(payload.parentId) })]),
  ),
  [stateKeys.ReactionTypes]: create(stateKeys.ReactionTypes, {
    [REACTION.UPDATE_ME_REACT_TYPE]: (state, { payload: { parentId, type } }) =>
      type === 0 || state.has(parentId) ? state : state.merge(buildReactionTypes(type, parentId).ReactionTypes as PersistentMap),
    [REACTION.UPDATE_LIST_TYPE]: (state, { payload }) => state.setIn([payload.parentId, 'itemIds'], OrderedSet(payload.data)),
    [REACTION.UPDATE_TOTAL_TYPE]: (state, { payload: { parentId, type, data } }) => {
      const path = [parentId, 'items', String(type), 'data', 'total'];
      const added = data - Number(state.getIn(path) ?? 0);
      return state.setIn(path, data).updateIn([parentId, 'total'], (total) => Number(total ?? 0) + added);
    },
  }),
};
