import type { Action } from 'redux';
import { call, delay, race, take } from 'redux-saga/effects';
import { writesFirst } from '../base/ActionConstants';
import { OBJECT_API } from '../base/actions';
import { startWatchers, watchEach } from '../base/keepAlive';
import { persistor } from '../base/program';
import type { ResultAction, StoreAction } from '../base/types';

const SOON = 2000;
const { POST, PUT } = OBJECT_API;

/** What people have written and the server doesn't take at once outlives a crash. */
const watchSending = watchEach([POST.REQUEST, PUT.REQUEST], function* saveUnlessSent({ payload: intent }: StoreAction<StoreAction>) {
  if (!writesFirst(intent.condition.modifyStateType)) return;
  const isSent = (action: Action) => [POST.SUCCESS, PUT.SUCCESS].includes(action.type) && (action as ResultAction).original === intent;
  const { isLate } = (yield race({ sent: take(isSent), isLate: delay(SOON) })) as { isLate?: true };
  if (isLate) yield call(persistor.flush);
});

export const SaveUnsentSaga = startWatchers(watchSending);
