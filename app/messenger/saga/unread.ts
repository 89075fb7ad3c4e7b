import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { read } from '../../base/read';
import type { Id, RootState } from '../../base/types';
import { getMeId } from '../../session/selectors/me';
import { userThread } from '../actions/entities';
import { newestMessages } from '../selectors/newest';
import { userThreadIdsSelector } from '../selectors/userThreads';

export function* doMoveThreadToFirst(threadId: Id): SagaIterator {
  yield put(userThread.moveToFirst(threadId, yield* read(getMeId)));
}

/** Puts a thread that has got a message before all but those that got newer ones while it was being loaded. */
export function* doMoveThreadUp(threadId: Id): SagaIterator {
  const state: RootState = yield select();
  const timeOf = (id: Id): number => newestMessages(state, id).next().value?.get('data').get('createdDate') ?? 0;
  const time = timeOf(threadId);
  const newer: Id[] = [];
  for (const id of userThreadIdsSelector.getItemIds(state, getMeId(state))) {
    if (id === threadId) return;
    if (timeOf(id) <= time) break;
    newer.unshift(id);
  }
  for (const id of [threadId, ...newer]) yield call(doMoveThreadToFirst, id);
}

export function* doIncreaseUnRead(threadId: Id): SagaIterator {
  yield put(userThread.increaseUnread(threadId, yield* read(getMeId)));
}

export function* doResetUnRead(threadId: Id, unread = 0): SagaIterator {
  yield put(userThread.resetUnread(threadId, yield* read(getMeId), unread));
}
