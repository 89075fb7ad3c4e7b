import type { SagaIterator } from 'redux-saga';
import { call, put, select, take } from 'redux-saga/effects';
import { createActionNoAppID, OBJECT_API } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { OBJECT_POST } from '../../base/sagas';
import type { Id, ResultAction, RootState, StoreAction } from '../../base/types';
import { MESSAGE_UI, messageUI, type ForwardMessages } from '../actions/messageUI';
import { toThreadId } from '../actions/payloads';
import { messagesSelector } from '../selectors/messages';
import { getContentCopyMessage } from '../selectors/profile';
import { threadsSelector } from '../selectors/threads';
import { usersSelector } from '../selectors/users';
import type { Message } from '../types';

export const watchForwardMessage = watchEach<StoreAction<ForwardMessages>>(MESSAGE_UI.FORWARD, function* ({ payload }) {
  const { parentId, content, ids } = payload;
  const threadId = toThreadId(parentId);
  if (!threadsSelector.get(yield select(), threadId)) {
    const start = { userIdOrThreadId: parentId, forwardMessage: true, content, messageIds: ids };
    yield put(createActionNoAppID('START_CHAT_WITH_USER', start));
    if (!(yield call(waitForThread, threadId))) return;
  }
  yield call(doForwardMessages, threadId, ids);
  if (content) yield put(messageUI.sendMessage({ threadId, content, forwardMessage: true }));
});

/** The thread comes from the server, or is made on this client when the server has none. */
function* waitForThread(threadId: Id): SagaIterator<boolean> {
  while (!threadsSelector.get(yield select(), threadId)) {
    const action: ResultAction = yield take([
      'IS_READY_FOR_START_A_CONVERSATION',
      OBJECT_POST.AFTER_UPDATE_STATE_UI,
      OBJECT_API.GET.FAILURE,
    ]);
    if (action.type === OBJECT_API.GET.FAILURE && action.original.condition.id === threadId) return false;
  }
  return true;
}

/** Files go again as they are stored; a text says whose it was. */
function* doForwardMessages(threadId: Id, messageIds: Iterable<Id>): SagaIterator {
  const state: RootState = yield select();
  for (const id of messageIds) {
    const message = messagesSelector.get(state, id);
    const data = message?.get('data');
    if (!message || !data) continue;
    const files = data.get('attachment');
    const text = files ? data.get('content') : copyOf(state, message);
    if (typeof text !== 'string') continue;
    const quote = data.get('quote') as Message | undefined;
    yield put(messageUI.sendMessage({ threadId, content: text, files, quote, forwardMessage: true }));
  }
}

function copyOf(state: RootState, message: Message): unknown {
  const data = message.get('data');
  const name = usersSelector.get(state, data.get('senderId'))?.get('data').get(getContentCopyMessage(state));
  const content = data.get('content');
  if (typeof content !== 'string') return undefined;
  return name ? `${name}: ${content.trimStart()}` : content;
}
