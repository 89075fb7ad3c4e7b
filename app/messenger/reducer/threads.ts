import { convert } from '../../base/persistent';
import { createEdgeKeyReducer } from '../../base/edgeState';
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
export const threadUserIdsReducer = createEdgeKeyReducer(stateKeys.threadUserIds, createReducer(members, {}));
