import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, delay, put, select } from 'redux-saga/effects';
import { edgeActions } from '../../base/edgeActions';
import { isTemporaryId } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { objectActions } from '../../base/objectState';
import { read } from '../../base/read';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState, StoreAction } from '../../base/types';
import { messageListState } from '../actions/messageListState';
import { MESSAGE_UI, messageUI } from '../actions/messageUI';
import { CHATBOT_THREAD_ID } from '../ids';
import { fileListKey, messagesSelector, photoListKey, threadMessageIdsSelector } from '../selectors/messages';
import type { Messages } from '../types';
import { showUnsent } from './messagePages';

const LONG = 50;
const { threadMessageIds: listKey, messages: recordKey } = stateKeys;

/** Lets go of a long conversation that was left, but for its last message and what is unsent. */
export const watchClearMessageUi = watchEach<StoreAction<{ threadId: Id }>>(MESSAGE_UI.CLEAR, function* ({ payload }) {
  const { threadId } = payload;
  const state: RootState = yield select();
  const all = threadMessageIdsSelector.getItemIds(state, threadId);
  // Questions to the assistant never get another id; they wait for nothing.
  const isUnsent = (id: Id) => threadId !== CHATBOT_THREAD_ID && isTemporaryId(id);
  const newest = all.find((id) => !isUnsent(id));
  const kept = all.filter((id) => id === newest || isUnsent(id));
  if (all.size <= LONG || kept.size === all.size) return;

  yield put(messageListState.deleteThreadMessage(threadId));
  yield put(edgeActions.clear(threadId, kept, listKey));
  // Messages that came by themselves have no score; without one the list could not be paged from here.
  const time = newest && messagesSelector.getTimestamp(state, newest);
  for (const end of ['minScore', 'maxScore']) if (time) yield put(edgeActions.addInfo(threadId, end, time, listKey));
  for (const mediaKey of [fileListKey(threadId), photoListKey(threadId)]) yield call(trimMedia, mediaKey, kept);
  if (newest) yield put(messageListState.updateState(threadId, OrderedSet([newest]), state.get(recordKey) as Messages));
  yield call(showUnsent, threadId);
  yield put(objectActions.clear(all.subtract(kept), recordKey));

  if (threadId === CHATBOT_THREAD_ID) return;
  yield delay(1000);
  yield put(messageUI.getList(threadId, 'NEWER', undefined, undefined, { limit: 15 }));
});

function* trimMedia(mediaKey: string, kept: OrderedSet<Id>): SagaIterator {
  const ids = yield* read(threadMessageIdsSelector.getItemIds, mediaKey);
  if (ids.size > 1) yield put(edgeActions.clear(mediaKey, ids.intersect(kept), listKey));
}
