import { put, select } from 'redux-saga/effects';
import { edgeActions } from '../../base/edgeActions';
import { watchEach } from '../../base/keepAlive';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap, RootState, StoreAction } from '../../base/types';
import { getStatusApp } from '../../session/selectors';
import { getMeId } from '../../session/selectors/me';
import { threadUINew } from '../actions/threadUINew';
import { IS_STORED } from '../selectors/userThreads';

let isAppOpen = false;

/** After signing in, the conversations are loaded once the start screen has made way: it waits for a status that ends with that. */
export const watchAppOpened = watchEach<StoreAction<{ appState?: string }>>(
  ['SET_APP_STATE', 'UPDATE_STATUS_MAIN_APP_CURRENT_UI'],
  function* ({ payload }) {
    isAppOpen ||= payload.appState === 'active';
    const state: RootState = yield select();
    const meId = getMeId(state);
    if (isAppOpen && meId && getStatusApp(state) === 'isLogin') {
      yield put(threadUINew.getThreadListFirst(meId, 'getThreadListFirst', 'FIRST'));
    }
  },
);

/** What an earlier run has stored of the lists may have gaps that nobody would ever notice. */
export const watchRestoredThreads = watchEach<StoreAction<{ userThreadIds?: PersistentMap }>>(
  'PERSIST_RESTORE',
  function* ({ payload: { userThreadIds: lists } }) {
    for (const listKey of lists?.keys() ?? []) yield put(edgeActions.addInfo(listKey, IS_STORED, true, stateKeys.userThreadIds));
  },
);
