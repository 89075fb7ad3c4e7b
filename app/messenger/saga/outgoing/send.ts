import { call, fork, put, select } from 'redux-saga/effects';
import { watchEach } from '../../../base/keepAlive';
import { convert } from '../../../base/persistent';
import type { Id, RootState, StoreAction } from '../../../base/types';
import { message as messageActions } from '../../actions/entities';
import { MESSAGE_UI, type SendMessage } from '../../actions/messageUI';
import { isSendMessageUi } from '../../actions/results';
import { CHATBOT_THREAD_ID } from '../../ids';
import { hasLocalFiles, messagesSelector } from '../../selectors/messages';
import type { AttachmentMap } from '../../types';
import { askChatbot } from '../chatbot';
import { buildMessageRecord, NO_FILES } from './buildMessage';
import { uploadInTurn } from './photoUploads';
import { doSendMessage } from './postMessage';

/** Text and files go as two messages, files first; the quote belongs to the text. */
export const watchSendMessageUi = watchEach<StoreAction<SendMessage>>(isSendMessageUi, function* ({ payload }) {
  const { threadId, content, quote, typeMessenger, forwardMessage, sendAttachLocal } = payload;
  const files = convert(payload.files || NO_FILES, 'attachment') as AttachmentMap;
  if (!files.isEmpty()) {
    const message = yield* buildMessageRecord('', files, content ? null : quote);
    if (sendAttachLocal) yield fork(uploadInTurn, threadId, message);
    else yield call(doSendMessage, threadId, message, forwardMessage);
  }
  if (!content && !(quote && files.isEmpty())) return;
  const message = yield* buildMessageRecord(content ?? '', undefined, quote);
  if (typeMessenger === 'CHATBOT_MSG_TYPE') yield call(askChatbot, message);
  else yield call(doSendMessage, threadId, message, forwardMessage);
});

/** What has failed goes the whole way again, under the same offline id. */
export const watchResendMessage = watchEach<StoreAction<{ threadId: Id; id: Id }>>(MESSAGE_UI.RESEND, function* ({ payload }) {
  const { threadId, id } = payload;
  const state: RootState = yield select();
  const message = messagesSelector.get(state, id);
  if (message?.get('fetchStatus') !== false) return;
  yield put(messageActions.updateMode(id));
  const unmarked = message.delete('fetchStatus');
  if (threadId === CHATBOT_THREAD_ID) yield call(askChatbot, unmarked);
  else yield call(hasLocalFiles(message) ? uploadInTurn : doSendMessage, threadId, unmarked);
});
