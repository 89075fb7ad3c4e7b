import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { USER_THREAD } from '../actions/entities';

interface UserThread {
  threadId: Id;
  meId: Id;
}

const changeIds = (state: PersistentMap, meId: Id, change: (ids: OrderedSet<Id>) => OrderedSet<Id>) =>
  state.updateIn([meId, 'itemIds'], OrderedSet(), (ids) => change(ids as OrderedSet<Id>));

const changeUnread = (state: PersistentMap, { threadId, meId }: UserThread, change: (unread: number) => number) =>
  state.updateIn([meId, 'items', threadId, 'data', 'unread'], 0, (unread) => change(Number(unread)));

const own = createReducer<PersistentMap>(Map(), {
  [USER_THREAD.MOVE_TO_TOP]: (state, { payload: { threadId, meId } }) =>
    changeIds(state, meId, (ids) => (ids.first() === threadId ? ids : OrderedSet([threadId as Id]).union(ids))),
  // The server marks a thread as unread by -1, without a count.
  [USER_THREAD.INCREASE_UNREAD_MESSAGE]: (state, { payload }) => changeUnread(state, payload, (unread) => Math.max(unread, 0) + 1),
  [USER_THREAD.RESET_UNREAD_MESSAGE]: (state, { payload }) => changeUnread(state, payload, () => payload.unread),
  [USER_THREAD.DELETE]: (state, { payload: { threadId, meId } }) =>
    state.has(meId) ? changeIds(state, meId, (ids) => ids.delete(threadId)) : state,
});

export const userThreadIdsReducer = createEdgeKeyReducer(stateKeys.userThreadIds, own);
