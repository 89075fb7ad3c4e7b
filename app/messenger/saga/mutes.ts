import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach, watchInTurn, type Watcher } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { Id, StoreAction } from '../../base/types';
import { getSignedInId } from '../../session/selectors';
import { TIME_TURN_OFF_API, TIME_TURN_OFF_UI, timeTurnOff, timeTurnOffApi } from '../actions';
import { muteApi } from '../api/mutes';

function* load(intent: StoreAction): SagaIterator {
  if (yield* read(getSignedInId)) yield call(fetchEntity, timeTurnOffApi.get, muteApi.get, intent);
}

function* keepLoaded({ payload }: StoreAction<{ turnOffPopUp?: Record<Id, { timestamp: number }> }>): SagaIterator {
  if (payload.turnOffPopUp) yield put(timeTurnOff.addAll(payload.turnOffPopUp));
}

function* add(intent: StoreAction<{ id: Id; time: number }>): SagaIterator {
  const { id, time } = intent.payload;
  yield put(timeTurnOff.add(id, time));
  yield call(fetchEntity, timeTurnOffApi.put, muteApi.put, intent, id, time);
}

function* remove(intent: StoreAction<{ id: Id }>): SagaIterator {
  const { id } = intent.payload;
  yield put(timeTurnOff.remove(id));
  yield call(fetchEntity, timeTurnOffApi.delete, muteApi.remove, intent, id);
}

/** Keeps the conversations' mutes the same here and on the server. */
export const timeTurnOffSaga: Watcher = function* timeTurnOffSaga() {
  yield call(
    startWatchers(
      watchInTurn(TIME_TURN_OFF_UI.GET, load),
      watchEach(TIME_TURN_OFF_API.GET.SUCCESS, keepLoaded),
      // A second conversation muted while the first is still being sent counts as well.
      watchEach(TIME_TURN_OFF_UI.ADD_TIME, add),
      watchEach(TIME_TURN_OFF_UI.REMOVE, remove),
    ),
  );
};
