import { Map } from 'immutable';
import { put, select } from 'redux-saga/effects';
import { createActionNoAppID } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET } from '../../base/sagas';
import type { Id, ResultAction, RootState, StoreAction } from '../../base/types';
import { getMeId } from '../../session/selectors/me';
import { AppTypeValues, getAppType } from '../actions/appTypes';
import { userThread } from '../actions/entities';
import { newThreadPayload } from '../actions/payloads';
import { ALL_TAB_TAG_ID, clickTagUi } from '../actions/tags';
import { threadUINew } from '../actions/threadUINew';
import { isDirectThread, partnerIdOf, toThreadId } from '../ids';
import { threadsSelector } from '../selectors/threads';

interface StartChat {
  /** A user's id stands for the direct thread with them. */
  userIdOrThreadId?: Id;
  threadId?: Id;
  changeTab?: boolean;
  forwardMessage?: boolean;
}

const ready = (threadId: Id, { changeTab, forwardMessage }: Pick<StartChat, 'changeTab' | 'forwardMessage'>) =>
  createActionNoAppID('IS_READY_FOR_START_A_CONVERSATION', { threadId, changeTab, forwardMessage });

/** A chat with someone starts once its thread is in state. */
export const watchStartAConversationUi = watchEach<StoreAction<StartChat>>('START_CHAT_WITH_USER', function* ({ payload }) {
  const { userIdOrThreadId, forwardMessage } = payload;
  const id = userIdOrThreadId ?? payload.threadId;
  if (!id) return;
  const threadId = toThreadId(id);
  const isDirect = isDirectThread(threadId);
  const state: RootState = yield select();
  if (isDirect) {
    const context = getAppType() === AppTypeValues.MESSENGER ? 'messengerApp' : 'mainApp';
    yield put(clickTagUi(context, { tagId: ALL_TAB_TAG_ID, threadSelectedId: threadId }));
  }
  if (threadsSelector.get(state, threadId)) {
    yield put(ready(threadId, { changeTab: isDirect || payload.changeTab, forwardMessage }));
    return;
  }
  const start = { watchStartAConversationUi: true, changeTab: true, forwardMessage };
  yield put(threadUINew.getThread(threadId, start));
});

/** With someone to whom nobody has written yet, the thread exists on this client alone until the first message. */
export const watchGetThreadSuccessAfterForDoStartChat = watchEach<ResultAction<{ status?: number } | undefined>>(
  resultOf(OBJECT_GET.AFTER_UPDATE_STATE_API_SUCCESS, 'getThread', ({ condition }) => condition.watchStartAConversationUi),
  function* ({ payload, original }) {
    const { id: threadId = '', changeTab, forwardMessage } = original.condition;
    const meId = yield* read(getMeId);
    if (!payload?.status) {
      yield put(userThread.deleteUserThread(threadId, meId));
      yield put(ready(threadId, { changeTab, forwardMessage }));
      return;
    }
    if (!isDirectThread(threadId)) return;
    const members = [partnerIdOf(threadId), meId];
    const thread = newThreadPayload(meId, threadId, '', 'chat', members, true);
    const { threadUserIds, threadMessageIds, threads, messages } = thread;
    const condition = { startConversation: true, forwardMessage, changeTab };
    yield put(threadUINew.addThread2(meId, Map(), threadUserIds, threadMessageIds, threads, messages, true, condition));
  },
);
