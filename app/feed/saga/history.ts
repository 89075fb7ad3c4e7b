import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { stateKeys } from '../../base/stateKeys';
import type { NormalisedPayload, ResultAction, StoreAction } from '../../base/types';
import { HISTORY_API, HISTORY_UI, comment, entry, history, historyApi, type Versioned } from '../actions';
import { getVersions } from '../api/entryChanges';
import { hasVersionSelector } from '../selectors';

const watchGet = watchEach(HISTORY_UI.GET_LIST, function* ask(intent: StoreAction<Versioned>) {
  yield call(fetchEntity, historyApi.getList, getVersions, intent, intent.payload.parentId, intent.payload.type);
});

const watchLoaded = watchEach(
  HISTORY_API.GET_LIST.SUCCESS,
  function* keep({ payload, original }: ResultAction<NormalisedPayload, Versioned>) {
    const versions = payload[stateKeys.hasVersion];
    // Nothing was ever changed.
    if (!versions) return;
    const isEntry = original.payload.type === 'entry';
    yield put(isEntry ? entry.addListHistory(payload[stateKeys.Entry]) : comment.addListHistory(payload[stateKeys.Comment]));
    yield put(history.addList(original.payload, versions));
  },
);

const watchRemove = watchEach(HISTORY_UI.REMOVE_LIST, function* forget({ payload }: StoreAction<Versioned>): SagaIterator {
  const ids = hasVersionSelector.getItemIds(yield select(), payload.parentId);
  yield put(history.removeList(payload));
  yield put(payload.type === 'entry' ? entry.removeList({ ids }) : comment.removeList([], ids));
});

export const HistorySaga = startWatchers(watchGet, watchLoaded, watchRemove);
