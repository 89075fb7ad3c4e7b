import { isMap, Map } from 'immutable';
import type { Action } from 'redux';
import { buffers, type Channel, type SagaIterator, type Task } from 'redux-saga';
import { actionChannel, cancel, delay, fork, put, take } from 'redux-saga/effects';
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
  const messages = (yield actionChannel(isPresence, buffers.sliding(100))) as Channel<MqttAction>;
  let pending: PersistentMap = Map();
  function* flush(): SagaIterator {
    yield delay(PAUSE);
    const gathered = pending;
    pending = Map();
    yield put(user.updateOnlinePlot(gathered));
  }
  let flushing: Task | undefined;
  for (;;) {
    const { payload } = (yield take(messages)) as MqttAction;
    pending = pending.set(payload.parentId as Id, Map({ data: payload.body }));
    if (flushing) yield cancel(flushing);
    flushing = (yield fork(flush)) as Task;
  }
}
