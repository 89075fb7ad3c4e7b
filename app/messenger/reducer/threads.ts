import { convert } from '../../base/persistent';
import { createEdgeKeyReducer, reviseReadLists } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { THREAD } from '../actions/entities';
import { CHATBOT_THREAD_ID } from '../ids';

/** Everyone has a conversation with the chatbot; no server lists it. */
const threads = convert({
  [CHATBOT_THREAD_ID]: { version: 1, data: { id: 'chatbot', name: 'Chat Bot', type: 'group' } },
}) as PersistentMap;

const members = convert({
  [CHATBOT_THREAD_ID]: { total: 2, itemIds: ['chatbot'], items: { chatbot: { data: { nickName: '' } } } },
}) as PersistentMap;

export const threadsReducer = createObjectKeyReducer(stateKeys.threads, createReducer(threads, {
  [THREAD.ADD]: (state, { payload: { threadId, thread } }) => state.set(threadId, convert(thread)),
  [THREAD.DELETE]: (state, { payload: { threadId } }) => state.delete(threadId),
}));

/** An answer that was long on its way doesn't know how far people have read since. */
const keepTimes = (before: PersistentMap, after: PersistentMap) =>
  after.update('items', (items) => (items as PersistentMap | undefined)?.map((item, userId) =>
    ['lastReceived', 'lastRead', 'lastSent'].reduce((member, time) => {
      const known = Number(before.getIn(['items', userId, 'data', time]) ?? 0);
      return known > Number(member.getIn(['data', time]) ?? 0) ? member.setIn(['data', time], known) : member;
    }, item as PersistentMap)));

export const threadUserIdsReducer = reviseReadLists(createEdgeKeyReducer(stateKeys.threadUserIds, createReducer(members, {})), keepTimes);
