import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import { isTemporaryId } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { memberOf } from '../../base/memberOf';
import { objectActions, UPDATE_BRANCH_TYPE } from '../../base/objectState';
import type { Id, PersistentMap, RootState } from '../../base/types';
import type { FetchStatus } from '../types';

const ENDED: Partial<Record<FetchStatus, FetchStatus>> = { posting: 'PostFailed', putting: 'PutFailed' };

/** Earlier versions took the change of a text that the server hadn't named for that of any other. */
const isOldCorrection = (id: Id, status: unknown) => isTemporaryId(id) && (status === 'putting' || status === 'PutFailed');

/** Nobody is sending any more what an earlier run had begun to send. */
export const markUnsent = (stateKey: string) =>
  watchEach('PERSIST_RESTORE', function* markRestored(): SagaIterator {
    const state: RootState = yield select();
    for (const [id, record] of state.get(stateKey) as PersistentMap) {
      const status: unknown = record.get('fetchStatus');
      const fetchStatus = memberOf(ENDED, status);
      const notes = isOldCorrection(id, status) ? { fetchStatus: 'PostFailed', isCorrected: true } : fetchStatus && { fetchStatus };
      if (notes) yield put(objectActions.update(id, notes, stateKey, [], UPDATE_BRANCH_TYPE.UPDATE_AT_ID_KEY));
    }
  });
