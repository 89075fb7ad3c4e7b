import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf } from '../../base/edgeState';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { buildReactionAll, buildReactionTypes, REACTION } from '../actions/reactions';
import { statePaths } from '../reactionTypes';

const create = (stateKey: string, handlers: Record<string, Handler<PersistentMap>>) =>
  createEdgeKeyReducer(stateKey, createReducer<PersistentMap>(Map(), handlers));

function updateReactors(state: PersistentMap, parentId: Id, userId: Id, type: number): PersistentMap {
  const list = state.get(parentId) as PersistentMap | undefined;
  if (!list) return type === 0 ? state : state.merge(buildReactionAll(userId, parentId, type).ReactionAll as PersistentMap);
  const typePath = ['items', userId, 'data', 'type'];
  const [before, now] = [Boolean(list.getIn(typePath)), type !== 0].map(Number) as [number, number];
  const ids = itemIdsOf(list);
  return state.set(
    parentId,
    list
      .setIn(typePath, type)
      .set('itemIds', now ? ids.add(userId) : ids.delete(userId))
      .set('total', Number(list.get('total') ?? 0) + now - before),
  );
}

const [all, ...kinds] = statePaths;

export const reactionReducers: Record<string, Reducer> = {
  [all]: create(all, {
    [REACTION.UPDATE_ME_REACT_TYPE]: (state, { payload: { parentId, meId, type } }) => updateReactors(state, parentId, meId, type),
    [REACTION.UPDATE_OTHERS_REACT_TYPE]: (state, { payload: { parentId, userId, type } }) => updateReactors(state, parentId, userId, type),
  }),
  ...Object.fromEntries(kinds.map((kind, index) => [kind, create(kind, {
    // They are read afresh when somebody next looks at them.
    [REACTION.UPDATE_ME_REACT_TYPE]: (state, { payload }) => state.delete(payload.parentId),
    // By the hundred, others may react to a message while the user looks at who has.
    [REACTION.UPDATE_OTHERS_REACT_TYPE]: (state, { payload: { parentId, userId, type } }) =>
      state.has(parentId) ? updateReactors(state, parentId, userId, type === index + 1 ? type : 0) : state,
  })])),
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
