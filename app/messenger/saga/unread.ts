import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import type { Id, RootState } from '../../base/types';
import { userThread } from '../actions/entities';
import { ALL_TAB_TAG_ID } from '../actions/tags';
import { ui } from '../actions/uiAppActions';
import { isDirectThread } from '../ids';
import { getMeId } from '../selectors/me';
import { getBadgeThreadUnRead, getTagSelectedId } from '../selectors/uiApp';

export function* doMoveThreadToFirst(threadId: Id): SagaIterator {
  yield put(userThread.moveToFirst(threadId, yield select(getMeId)));
}

export function* doIncreaseUnRead(threadId: Id): SagaIterator {
  yield put(userThread.increaseUnread(threadId, yield select(getMeId)));
}

export function* doResetUnRead(threadId: Id, unread = 0): SagaIterator {
  yield put(userThread.resetUnread(threadId, yield select(getMeId), unread));
}

/** While the list shows one tag only, a badge tells of direct threads that it may hide. */
export function* doAddBadgeThreadUnread(threadId: Id): SagaIterator {
  const state: RootState = yield select();
  const isHidden = getTagSelectedId(state) !== ALL_TAB_TAG_ID;
  if (isHidden && isDirectThread(threadId) && !getBadgeThreadUnRead(state).includes(threadId)) {
    yield put(ui.addBadgeThreadUnRead(threadId));
  }
}
