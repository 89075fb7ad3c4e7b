import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { put, take, throttle } from 'redux-saga/effects';
import { handle, startWatchers, watchEach, type Watcher } from '../../base/keepAlive';
import { isMqttAction, MQTT } from '../../base/mqttActions';
import type { MqttAction } from '../../base/mqttHandlers';
import { read } from '../../base/read';
import type { Id, PersistentMap, StoreAction } from '../../base/types';
import { group, groupUiAction } from '../../organisation/actions';
import { log } from '../../platform/log';
import { getCompanyId, getMeId } from '../../session/selectors';
import { CHECK_UPDATE_GROUP, checkUpdateGroup } from '../actions';

const PAUSE = 10_000;

export const isMqttNotification = (action: Action) =>
  isMqttAction(action) && String((action as MqttAction).payload.destinationName).includes('others/notify');

interface Body {
  HasNotify?: PersistentMap;
  Notify?: PersistentMap;
}

/** Follows changes of groups that others make: who is taken into one, or out of it, sees so without a reload. */
const watchMqttNotification = watchEach<MqttAction>(isMqttNotification, function* followGroup({ payload }): SagaIterator {
  const { method, parentType, edgeType } = payload;
  const { HasNotify, Notify } = (payload.body ?? {}) as Body;
  if (method !== 'POST' || parentType !== 'User' || edgeType !== 'HasNotify') return;
  if ((Notify?.first() as PersistentMap | undefined)?.getIn(['data', 'type']) !== 'group') return;
  const meId = yield* read(getMeId);
  const [notifyId] = (HasNotify?.getIn([meId, 'itemIds']) as Iterable<Id> | undefined) ?? [];
  const record = Notify?.getIn([notifyId, 'data']) as PersistentMap | undefined;
  const groupId = record?.get('objectId') as Id;
  const action = record?.get('action') as string | undefined;
  if (action === 'add_member' || action === 'edit') yield put(checkUpdateGroup(yield* read(getCompanyId)));
  if (action === 'add_member') yield put(group.update(groupId, false));
  if (action === 'delete_member') yield put(group.update(groupId, true));
});

/** Asks for what has changed while there was no connection. */
const watchReconnected = watchEach<StoreAction<{ reconnect?: boolean }>>(MQTT.CONNECTED, function* ({ payload }) {
  const companyId = yield* read(getCompanyId);
  if (payload?.reconnect && companyId) yield put(checkUpdateGroup(companyId));
});

function* doUpdateGroupTree(): SagaIterator {
  log.info('doUpdateGroupTree');
  yield put(groupUiAction.getList(yield* read(getMeId), yield* read(getCompanyId)));
}

/** However many groups change at once, the list is asked for at the first change and once more after the last. */
const watchCheckUpdateGroup: Watcher = function* watchCheckUpdateGroup() {
  const companies = new Set<string>();
  for (;;) {
    const action = (yield take(CHECK_UPDATE_GROUP)) as StoreAction<{ companyId: Id }>;
    const type = `${CHECK_UPDATE_GROUP}_${action.payload.companyId}`;
    if (!companies.has(type)) {
      companies.add(type);
      yield throttle(PAUSE, type, handle<StoreAction>, doUpdateGroupTree);
    }
    yield put({ ...action, type });
  }
};

export const GroupNotificationSaga = startWatchers(watchMqttNotification, watchReconnected, watchCheckUpdateGroup);
