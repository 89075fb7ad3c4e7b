import { put } from 'redux-saga/effects';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { getMeId } from '../../session/selectors';
import { NOTIFYID, ntfcTypeId, userNofifyAction } from '../actions';

/** Who has looked at the list has nothing new any more. */
const watchGetListNotifyAfterFetch = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, NOTIFYID.GET_LIST_NOTIFY),
  function* resetNewCount() {
    yield put(userNofifyAction.resetNumberUnread(ntfcTypeId, yield* read(getMeId)));
  },
);

export const NotifyListSaga = startWatchers(watchGetListNotifyAfterFetch);
