import { put } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import type { StoreAction } from '../../base/types';
import { meId as anonymousId } from '../../settings/editions';
import { AUTH_API, updateConfigApp, updateStatusApp, updateTokenTolm, type Login } from '../actions';

const { DO_LOGIN, DO_LOGIN_BY_DRUX_SSO, DO_LOGIN_BY_OTP } = AUTH_API;
const kinds = [DO_LOGIN, DO_LOGIN_BY_DRUX_SSO, DO_LOGIN_BY_OTP];

export const watchLoginFailure = watchEach(kinds.map(({ FAILURE }) => FAILURE), function* tellFailure() {
  yield put(updateStatusApp('isLoginFailure'));
});

export const watchLoginSuccess = watchEach(
  kinds.map(({ SUCCESS }) => SUCCESS),
  function* tellSuccess({ type, payload: { tokenInfo, userInfo } }: StoreAction<Login>) {
    yield put(updateStatusApp('isLoginSuccess'));
    yield put(updateTokenTolm(tokenInfo.token));
    if (userInfo.data?.id === anonymousId) yield put(updateStatusApp('isLoginSuccess_default'));
    if (type === DO_LOGIN_BY_DRUX_SSO.SUCCESS) yield put(updateConfigApp('isLoginDruxSSO'));
  },
);
