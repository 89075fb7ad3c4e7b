import { call, put } from 'redux-saga/effects';
import { watchEach } from '../../../base/keepAlive';
import type { StoreAction } from '../../../base/types';
import { messageListState } from '../../actions/messageListState';
import type { MessagePayload } from '../../actions/payloads';
import { isSendingMessage } from '../../actions/results';
import { doAddThreadMessageMedia } from '../messagePages';
import { doMoveThreadToFirst } from '../unread';

/** Draws a message as soon as its sending begins. */
export const watchSendingMessage = watchEach<StoreAction<MessagePayload>>(isSendingMessage, function* ({ payload, condition }) {
  const threadId = condition.parentId!;
  const { threadMessageIds, messages } = payload;
  yield call(doAddThreadMessageMedia, threadId, messages, threadMessageIds, 'NEWER');
  yield put(messageListState.updateState(threadId, messages.keySeq().toOrderedSet(), messages));
  yield call(doMoveThreadToFirst, threadId);
});
