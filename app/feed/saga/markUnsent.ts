import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import { memberOf } from '../../base/memberOf';
import { objectActions, UPDATE_BRANCH_TYPE } from '../../base/objectState';
import type { PersistentMap, RootState } from '../../base/types';
import type { FetchStatus } from '../types';

const ENDED: Partial<Record<FetchStatus, FetchStatus>> = { posting: 'PostFailed', putting: 'PutFailed' };

/** Nobody is sending any more what an earlier run had begun to send. */
export const markUnsent = (stateKey: string) =>
  watchEach('PERSIST_RESTORE', function* markRestored(): SagaIterator {
    const state: RootState = yield select();
    for (const [id, record] of state.get(stateKey) as PersistentMap) {
      const fetchStatus = memberOf(ENDED, record.get('fetchStatus'));
      if (fetchStatus) yield put(objectActions.update(id, { fetchStatus }, stateKey, [], UPDATE_BRANCH_TYPE.UPDATE_AT_ID_KEY));
    }
  });
