import type { SagaIterator } from 'redux-saga';
import { call, fork, put, take } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { watchInTurn, type Watcher } from '../../base/keepAlive';
import { read } from '../../base/read';
import { storage } from '../../base/storage';
import { DAY } from '../../base/timeLabels';
import type { ApiFamily, ApiResult, FetchTypes, StoreAction } from '../../base/types';
import { accDefault, passDefault } from '../../settings/editions';
import {
  AUTH_API,
  AUTH_UI,
  LIFECYCLE,
  authActions,
  authApi,
  authUi,
  lifecycle,
  me,
  toLogin,
  type Login,
  type LoginAnswer,
  type LoginSuccess,
} from '../actions';
import { authRestCalls } from '../api';
import { getStatusApp } from '../selectors';
import { showToken } from './tokens';

interface Kind<Asked, Answer> {
  /** Type of the intent that asks for it. */
  intent: string;
  types: FetchTypes;
  family: ApiFamily;
  send: (asked: Asked) => Promise<ApiResult>;
  succeed: (answer: Answer, asked: Asked) => SagaIterator;
}

/** One sign-in at a time of each kind; failures are for those who show them. */
function watchKind<Asked, Answer>({ intent, types, family, send, succeed }: Kind<Asked, Answer>): Watcher {
  return watchInTurn(intent, function* signIn({ payload }: StoreAction<Asked>) {
    yield fork(fetchEntity, family, () => send(payload), payload as StoreAction);
    const result = (yield take([types.SUCCESS, types.FAILURE])) as StoreAction<Answer>;
    if (result.type === types.SUCCESS) yield call(succeed, result.payload, payload);
  });
}

/** All at once: a sign-out that came in between would leave a part of it. */
async function storeLogin({ tokenInfo: { token, exp }, userInfo }: Login, keepsExpiry = false) {
  const lifetime = { expires: exp && Math.round((exp - Date.now()) / DAY) };
  await Promise.all([
    keepsExpiry && exp && storage.set('expires', exp, lifetime),
    storage.set('token', token, lifetime),
    storage.set('meId', userInfo.data?.id ?? userInfo.id, lifetime),
  ]);
}

function* enterWithPassword(login: Login): SagaIterator {
  yield call(storeLogin, login, true);
  yield put(lifecycle.start());
}

function* enterFromOutside(login: Login): SagaIterator {
  yield call(storeLogin, login);
  yield put(authActions.updateLoggedIn(login.tokenInfo.token));
  yield put(lifecycle.start());
}

function* enterAsNewcomer({ tokenInfo: { token }, userInfo }: Login): SagaIterator {
  yield call(storage.set, 'token', token);
  yield put(authActions.updateLoggedIn(token));
  yield put(me.add(userInfo));
}

export const signInWatchers = [
  watchKind<{ userName: string; password: string; loginSuccess?: LoginSuccess }, Login>({
    intent: AUTH_UI.DO_LOGIN,
    types: AUTH_API.DO_LOGIN,
    family: authApi.doLogin,
    send: ({ userName, password }) => authRestCalls.postLogin(userName, password),
    *succeed(login, { loginSuccess }) {
      if (loginSuccess) loginSuccess(() => void storeLogin(login, true));
      else yield call(enterWithPassword, login);
    },
  }),
  watchKind<{ userName: string; password: string; otp: string }, Login>({
    intent: AUTH_UI.DO_LOGIN_BY_OTP,
    types: AUTH_API.DO_LOGIN_BY_OTP,
    family: authApi.doLoginByOTP,
    send: ({ userName, password, otp }) => authRestCalls.postLoginByOTP(userName, password, otp),
    succeed: enterWithPassword,
  }),
  watchKind<{ tokenDruxSSO: string }, Login>({
    intent: AUTH_UI.DO_LOGIN_BY_DRUX_SSO,
    types: AUTH_API.DO_LOGIN_BY_DRUX_SSO,
    family: authApi.doLoginByDruxSSO,
    send: ({ tokenDruxSSO }) => authRestCalls.postLoginByDruxSSO(tokenDruxSSO),
    succeed: enterFromOutside,
  }),
  watchKind<{ code: string; redirectUri: string }, Login>({
    intent: AUTH_UI.DO_LOGIN_BY_TOKEN_AUTHOR2,
    types: AUTH_API.DO_LOGIN_BY_TOKEN_AUTHOR2,
    family: authApi.doLoginByTokenAuthor2,
    send: ({ code, redirectUri }) => authRestCalls.postLoginByTokenAuthor2(code, redirectUri),
    succeed: enterFromOutside,
  }),
  watchKind<{ userName: string; password: string }, LoginAnswer>({
    intent: AUTH_UI.DO_REGISTER,
    types: AUTH_API.DO_REGISTER,
    family: authApi.doRegister,
    send: ({ userName, password }) => authRestCalls.postRegister(userName, password),
    succeed: (answer) => enterAsNewcomer(toLogin(answer)),
  }),
  watchKind<{ email: string; password: string }, Login>({
    intent: AUTH_UI.DO_LOGIN_BY_GOOGLE,
    types: AUTH_API.DO_LOGIN_BY_GOOGLE,
    family: authApi.doLoginByGoogle,
    send: ({ email, password }) => authRestCalls.postLoginByGoogle(email, password),
    succeed: enterAsNewcomer,
  }),
];

export const watchRenewalAsked = watchInTurn(LIFECYCLE.GET_NEW_TOKEN, function* askForRenewal() {
  if (yield call(storage.get, 'token')) yield put(authUi.getNewToken());
  // The host's windows open before anybody is signed in, too. A refusal would end the sign-in that is on its way.
  else if ((yield* read(getStatusApp)) === 'isLoginFailure') yield put(authUi.doLogin(accDefault, passDefault));
});

export const watchRenewal = watchKind<object, { errormsg?: string; token?: string }>({
  intent: AUTH_UI.GET_NEW_TOKEN,
  types: AUTH_API.GET_NEW_TOKEN,
  family: authApi.getNewToken,
  send: () => authRestCalls.getNewToken(),
  *succeed({ errormsg, token }) {
    if (errormsg !== 'success' || !token) return;
    yield call(storage.set, 'token', token);
    yield call(showToken, token);
  },
});
