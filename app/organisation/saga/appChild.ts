import { Map } from 'immutable';
import { put, select } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { stateWhenAsked } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, ResultAction, RootState } from '../../base/types';
import { getCompanyId, getMeId } from '../../session/selectors';
import { appChild, appUiAction } from '../actions';

/** Files a tree of apps under its owner, the company or the user, and asks for the apps themselves. */
export const watchGetAppChildAfterFetch = watchEach(
  resultOf(OBJECT_API.GET_LIST.SUCCESS, 'GET_APP_CHILD_UI'),
  function* fileAppTree({ payload, original }: ResultAction<DecodedAnswer>) {
    const { isCompany, fetchIsError } = original.condition;
    const state: RootState = yield select();
    // Whoever has signed in since asks for their own.
    if (getMeId(state) !== getMeId(stateWhenAsked(original))) return;
    const owner = isCompany ? getCompanyId(state) : getMeId(state);
    yield put(appChild.addList(owner, payload?.[stateKeys.HasAppChild] ?? Map()));
    // Whoever waits for the apps has nothing from their ids alone.
    yield put(appUiAction.getList(owner, { isCompany, fetchIsError }));
  },
);

export const getAppChildSaga = startWatchers(watchGetAppChildAfterFetch);
