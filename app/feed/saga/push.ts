import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchInTurn, type Watcher } from '../../base/keepAlive';
import { read } from '../../base/read';
import { getStorageItems } from '../../base/storage';
import type { StoreAction } from '../../base/types';
import { NOTIFICATION } from '../../session/actions';
import { getCompanyId, getMeId } from '../../session/selectors';
import { registerPushApi, registerUnPushApi, type SignedIn } from '../api/push';

/** Whose device it is: the user and company of now, with the stored token. */
function* readUser(): SagaIterator<SignedIn> {
  const meId = yield* read(getMeId);
  const companyId = yield* read(getCompanyId);
  return { meId, companyId, ...(yield call(getStorageItems, 'token')) };
}

function* register({ payload }: StoreAction<{ deviceToken: string }>): SagaIterator {
  const user = yield* readUser();
  // Whoever signs in registers it then.
  if (!user.meId || !user.token) return;
  const { mqttClientId } = yield call(getStorageItems, 'mqttClientId');
  yield call(registerPushApi, { ...user, deviceToken: payload.deviceToken, mqttClientId });
}

function* unregister({ condition }: StoreAction): SagaIterator {
  yield call(registerUnPushApi, yield* readUser());
  // Signing out waits for this before the token goes.
  yield call(tell, condition.fetchIsFinished);
}

export const GetPushSaga: Watcher = function* GetPushSaga() {
  yield call(startWatchers(watchInTurn(NOTIFICATION.REGISTER_PUSH, register), watchInTurn(NOTIFICATION.REGISTER_UNPUSH, unregister)));
};
