import { Map } from 'immutable';
import { put, select } from 'redux-saga/effects';
import { createActionNoAppID } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET } from '../../base/sagas';
import type { Id, ResultAction, StoreAction } from '../../base/types';
import { getMeId } from '../../session/selectors/me';
import { userThread } from '../actions/entities';
import { newThreadPayload } from '../actions/payloads';
import { threadUINew } from '../actions/threadUINew';
import { isDirectThread, partnerIdOf, toThreadId } from '../ids';
import { threadsSelector } from '../selectors/threads';

interface StartChat {
  /** A user's id stands for the direct thread with them. */
  userIdOrThreadId?: Id;
  threadId?: Id;
}

const ready = (threadId: Id) => createActionNoAppID('IS_READY_FOR_START_A_CONVERSATION', { threadId });

/** A chat with someone starts once its thread is in state. */
export const watchStartAConversationUi = watchEach<StoreAction<StartChat>>('START_CHAT_WITH_USER', function* ({ payload }) {
  const id = payload.userIdOrThreadId ?? payload.threadId;
  if (!id) return;
  const threadId = toThreadId(id);
  const isHere = threadsSelector.get(yield select(), threadId);
  yield put(isHere ? ready(threadId) : threadUINew.getThread(threadId, { watchStartAConversationUi: true }));
});

/** With someone to whom nobody has written yet, the thread exists on this client alone until the first message. */
export const watchGetThreadSuccessAfterForDoStartChat = watchEach<ResultAction<{ status?: number } | undefined>>(
  resultOf(OBJECT_GET.AFTER_UPDATE_STATE_API_SUCCESS, 'getThread', ({ condition }) => condition.watchStartAConversationUi),
  function* ({ payload, original }) {
    const { id: threadId = '' } = original.condition;
    const meId = yield* read(getMeId);
    if (!payload?.status) {
      yield put(userThread.deleteUserThread(threadId, meId));
      yield put(ready(threadId));
      return;
    }
    if (!isDirectThread(threadId)) return;
    const members = [partnerIdOf(threadId), meId];
    const thread = newThreadPayload(meId, threadId, '', 'chat', members, true);
    const { threadUserIds, threadMessageIds, threads, messages } = thread;
    yield put(threadUINew.addThread2(meId, Map(), threadUserIds, threadMessageIds, threads, messages, true));
  },
);
