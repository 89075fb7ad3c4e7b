import type { SagaIterator } from 'redux-saga';
import { call, select, take } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers } from '../../base/keepAlive';
import { getStorageItems } from '../../base/storage';
import type { StoreAction } from '../../base/types';
import { getMeId } from '../../messenger/selectors';
import { NOTIFICATION } from '../../shell/actions';
import { getCompanyId } from '../../shell/selectors';
import { registerPushApi, registerUnPushApi } from '../api/push';

/** Whose device it is: the user and company of now, with the stored token. */
function* readUser(): SagaIterator {
  const meId = yield select(getMeId);
  const companyId = yield select(getCompanyId);
  return { meId, companyId, ...(yield call(getStorageItems, 'token')) };
}

/** One at a time: a token that comes again while it is being sent needs no second request. */
function* watchRegister(): SagaIterator {
  for (;;) {
    const { payload } = (yield take(NOTIFICATION.REGISTER_PUSH)) as StoreAction<{ deviceToken: string }>;
    const user = yield call(readUser);
    const { mqttClientId } = yield call(getStorageItems, 'mqttClientId');
    yield call(registerPushApi, { ...user, deviceToken: payload.deviceToken, mqttClientId });
  }
}

function* watchUnregister(): SagaIterator {
  for (;;) {
    const { condition } = (yield take(NOTIFICATION.REGISTER_UNPUSH)) as StoreAction;
    yield call(registerUnPushApi, yield call(readUser));
    // Signing out waits for this before the token goes.
    yield call(tell, condition.fetchIsFinished);
  }
}

export const GetPushSaga = startWatchers(watchRegister, watchUnregister);
