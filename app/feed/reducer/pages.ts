import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { BLOG, BLOG_PENDING_COUNT } from '../actions/pages';

export const pageReducers = {
  [stateKeys.FollowBy]: createEdgeKeyReducer(stateKeys.FollowBy),
  [stateKeys.FollowUser]: createEdgeKeyReducer(
    stateKeys.FollowUser,
    createReducer<PersistentMap>(Map(), {
      [BLOG.UPDATE_FOLLOW]: (state, { payload: { meId, userId, status } }) =>
        !status && state.hasIn([meId, 'itemIds'])
          ? state.updateIn([meId, 'itemIds'], (ids) => (ids as OrderedSet<Id>).delete(userId))
          : state,
    }),
  ),
  [stateKeys.IsFollowUser]: createObjectKeyReducer(
    stateKeys.IsFollowUser,
    createReducer<PersistentMap>(Map(), {
      [BLOG.UPDATE_FOLLOW]: (state, { payload }) => state.setIn([payload.userId, 'data', 'followed'], payload.status),
    }),
  ),
  [stateKeys.MypageUnApprovalCount]: createEdgeKeyReducer(
    stateKeys.MypageUnApprovalCount,
    createReducer<PersistentMap>(Map(), {
      [BLOG_PENDING_COUNT.UPDATE_PENDING_COUNT]: (state, { payload: { userId } }) =>
        state.hasIn([userId, 'items', userId])
          ? state.updateIn([userId, 'items', userId, 'data', 'unapproval_count'], (count) => Math.max(0, Number(count) - 1))
          : state,
    }),
  ),
  [stateKeys.blogUiState]: createReducer<PersistentMap>(
    Map<string, unknown>({ pickPeople: 1, timeSelect: new Date().toISOString() }),
    { [BLOG.FILTER_ENTRY]: (state, { payload: { pickPeople, timeSelect } }) => state.merge({ pickPeople, timeSelect }) },
  ),
};
