import { isMap } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { all, call, fork, put, take } from 'redux-saga/effects';
import { addPayloadToState } from '../base/addPayloadToState';
import { ACTION_TYPE, GET_LIST_TYPE } from '../base/constants';
import { edgeActions } from '../base/edgeActions';
import { handle, watchEach, type Watcher } from '../base/keepAlive';
import { MQTT, type MqttMessage } from '../base/mqttActions';
import { isTaken, type MqttAction } from '../base/mqttHandlers';
import { objectActions } from '../base/objectState';
import { convert } from '../base/persistent';
import { read } from '../base/read';
import { storage } from '../base/storage';
import type { NormalisedPayload } from '../base/types';
import { subscribeUsers, user } from '../organisation/actions';
import { setStatusInternet } from '../session/actions';
import { getMeId } from '../session/selectors';
import { groupIdKhanCap, groupIdThongBaoChinhQuyen } from '../settings/editions';

/** The server sends a client only what it was asked for with the client's id. */
const subscriptions = (meId: string) => [
  { type: 'chat' as const, itemIds: [meId] },
  { type: 'notify' as const, itemIds: [meId] },
  { type: 'group' as const, itemIds: [groupIdThongBaoChinhQuyen, groupIdKhanCap] },
];

function* subscribe(): SagaIterator {
  yield put(setStatusInternet(true));
  yield put(user.updateOffline());
  const meId = yield* read(getMeId);
  const clientId = (yield call(storage.get, 'mqttClientId')) as string;
  for (const subscription of subscriptions(meId)) yield put(subscribeUsers(meId, { ...subscription, clientId }));
}

function* goOffline(): SagaIterator {
  yield put(setStatusInternet(false));
  yield put(user.updateOffline());
}

/** Offers each message to the handlers of its method, then turns it into generic changes of state. */
export const watchMqttMessage: Watcher = function* watchMqttMessage() {
  for (;;) {
    const action = (yield take(MQTT.MESSAGE_ARRIVED)) as MqttAction;
    if (!isTaken(action)) yield fork(handle<MqttAction>, route, action);
  }
};

function* route({ payload: message }: MqttAction): SagaIterator {
  const { method, childId, childType } = message;
  const hasChild = Boolean(childId && childType);
  if (method === 'PUT') {
    // A body with a field named "status" looked like an answer, and was left as it came.
    message.body = convert(message.body);
    // Merged into a record, anything but fields would take its place.
    if (!isMap(message.body)) return;
  }
  if (method === 'POST') yield call(hasChild ? addChild : mergeBody, message);
  else if (method === 'PUT') yield call(hasChild ? patchChild : patchParent, message);
  else if (method === 'DELETE') yield call(remove, message, hasChild);
}

function* addChild({ parentId, childId, body, edgeType }: MqttMessage): SagaIterator {
  yield put(edgeActions.add(parentId, childId!, body, edgeType));
}

function* mergeBody(message: MqttMessage): SagaIterator {
  yield call(addPayloadToState, message.body as NormalisedPayload, GET_LIST_TYPE.NEWER, ACTION_TYPE.POST);
  yield put({ type: 'MQTT_POST_SUCCESS_UPDATE_STATE', payload: message });
}

function* patchChild(message: MqttMessage): SagaIterator {
  // The server names this one list in the singular.
  if (message.edgeType === 'HasNotifyType') message.edgeType = 'HasNotifyTypes';
  const { parentId, childId, body, edgeType } = message;
  yield put(edgeActions.patch(parentId, childId!, body, edgeType));
  yield put({ type: 'MQTT_PUT_SUCCESS_UPDATE_STATE', parentId, id: childId, body, edgeType });
}

function* patchParent({ parentId, body, parentType }: MqttMessage): SagaIterator {
  yield put(objectActions.patch(parentId, body, parentType));
}

function* remove({ parentId, childId, edgeType, parentType }: MqttMessage, hasChild: boolean): SagaIterator {
  yield put(hasChild ? edgeActions.remove(parentId, childId!, edgeType) : objectActions.remove(parentId, parentType));
}

const watchConnected = watchEach(MQTT.CONNECTED, subscribe);
const watchDisconnected = watchEach(MQTT.DISCONNECTED, goOffline);

export const mqttSubscriptionSaga: Watcher = function* mqttSubscriptionSaga() {
  yield all([call(watchConnected), call(watchDisconnected), call(watchMqttMessage)]);
};
