import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { watchInTurn } from '../../base/keepAlive';
import { read } from '../../base/read';
import { stateKeys } from '../../base/stateKeys';
import { getStorageItems } from '../../base/storage';
import type { RootState } from '../../base/types';
import { LIFECYCLE, authActions, updateTokenSSO, updateTokenTolm } from '../actions';

const isLoggedIn = (state: RootState) => state.getIn([stateKeys.auth, 'loggedIn']) as boolean | undefined;

/** Puts a token where screens read it. */
export function* showToken(token: string): SagaIterator {
  yield put(updateTokenTolm(token));
  if (yield* read(isLoggedIn)) yield put(authActions.updateLoggedIn(token));
}

/** State comes back from an earlier run without its tokens. */
export const watchStartOfTokens = watchInTurn(LIFECYCLE.START, function* restoreTokens() {
  const { token, tokenSSO } = (yield call(getStorageItems, 'token', 'tokenSSO')) as Record<string, string | undefined>;
  if (token) yield call(showToken, token);
  if (tokenSSO) yield put(updateTokenSSO(tokenSSO));
});
