import { isMap, Map } from 'immutable';
import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { delay, put, takeLatest } from 'redux-saga/effects';
import { isMqttAction } from '../../base/mqttActions';
import type { MqttAction } from '../../base/mqttHandlers';
import type { Id, PersistentMap } from '../../base/types';
import { user } from '../actions';

const PAUSE = 500;

/** Whether a real-time message tells that a user came or went. */
export function isPresence(action: Action): boolean {
  if (!isMqttAction(action)) return false;
  const { method, parentType, childId, childType, body } = (action as MqttAction).payload;
  return method === 'PUT' && parentType === 'User' && !childId && !childType && isMap(body) && body.has('online');
}

/** People come and go in swarms: what is told in quick succession reaches state as one change. */
export function* watchTakeUserOnlineData(): SagaIterator {
  let pending: PersistentMap = Map();
  yield takeLatest(isPresence, function* gather({ payload }: MqttAction): SagaIterator {
    pending = pending.set(payload.parentId as Id, Map({ data: payload.body }));
    yield delay(PAUSE);
    const gathered = pending;
    pending = Map();
    yield put(user.updateOnlinePlot(gathered));
  });
}
