import { Map } from 'immutable';
import { put } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, ResultAction } from '../../base/types';
import { getCompanyId, getMeId } from '../../session/selectors';
import { appChild, appUiAction } from '../actions';
import { watchAskedBy } from './askedBy';

/** Files a tree of apps under its owner, the company or the user, and asks for the apps themselves. */
export const watchGetAppChildAfterFetch = watchEach(
  resultOf(OBJECT_API.GET_LIST.SUCCESS, 'GET_APP_CHILD_UI'),
  function* fileAppTree({ payload, original }: ResultAction<DecodedAnswer>) {
    const { isCompany, fetchIsError, askedBy } = original.condition;
    // Whoever has signed in since asks for their own.
    if (askedBy !== (yield* read(getMeId))) return;
    const owner = yield* read(isCompany ? getCompanyId : getMeId);
    yield put(appChild.addList(owner, payload?.[stateKeys.HasAppChild] ?? Map()));
    // Whoever waits for the apps has nothing from their ids alone.
    yield put(appUiAction.getList(owner, { isCompany, fetchIsError }));
  },
);

export const getAppChildSaga = startWatchers(watchAskedBy, watchGetAppChildAfterFetch);
