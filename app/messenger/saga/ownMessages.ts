import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { edgeActions } from '../../base/edgeActions';
import { isTemporaryId, itemIdsOf } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { objectActions } from '../../base/objectState';
import { read } from '../../base/read';
import { nameRecord } from '../../base/serverIds';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import { message as messageActions } from '../actions/entities';
import { messageListState } from '../actions/messageListState';
import { CHATBOT_THREAD_ID } from '../ids';
import { getStateMessage } from '../selectors/messageList';
import { messagesSelector, threadMessageIdsSelector } from '../selectors/messages';
import type { Messages } from '../types';

/** A message that comes from the server is stored there, even if the answer to its post got lost. Its unsent copy is dropped. */
export function* doConfirmStored(threadId: Id, messages: Messages): SagaIterator {
  const listed = yield* read(threadMessageIdsSelector.getItemIds, threadId);
  for (const [id, message] of messages) {
    const offlineId = message.getIn(['data', 'offlineId']) as Id | undefined;
    if (!offlineId || offlineId === id || !listed.has(offlineId)) continue;
    nameRecord(offlineId, id);
    yield put(edgeActions.remove(threadId, offlineId, stateKeys.threadMessageIds));
    yield put(objectActions.remove(offlineId, stateKeys.messages));
  }
}

/** Draws messages that another window had still to send. Those that are drawn already stay in their places. */
export const watchRestoredConversations = watchEach('PERSIST_RESTORE', function* () {
  const state: RootState = yield select();
  const drawn = getStateMessage(state).get('time');
  for (const [threadId, list] of threadMessageIdsSelector.getSelf(state)) {
    if (!itemIdsOf(list).some((id) => isTemporaryId(id) && !drawn.has(id))) continue;
    yield call(doConfirmStored, threadId, messagesSelector.getList(state, itemIdsOf(list)) as Messages);
    yield put(messageListState.deleteThreadMessage(threadId));
    const ids = yield* read(threadMessageIdsSelector.getItemIds, threadId);
    yield put(messageListState.updateState(threadId, ids, messagesSelector.getAll(state) as Messages, true));
  }
});

/** What was being sent when the program ended has to be sent again. */
export const watchRestoredMessages = watchEach('PERSIST_RESTORE', function* () {
  const state: RootState = yield select();
  const questions = threadMessageIdsSelector.getItemIds(state, CHATBOT_THREAD_ID);
  for (const [id, message] of messagesSelector.getAll(state) as Messages) {
    const isUnsent = isTemporaryId(id) && message.get('fetchStatus') === undefined;
    if (isUnsent && !questions.has(id)) yield put(messageActions.updateMode(id, false));
  }
});
