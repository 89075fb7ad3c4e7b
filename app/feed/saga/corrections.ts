import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { isTemporaryId } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { OBJECT_POST } from '../../base/sagas';
import type { Id, PostResult, ResultAction, RootState, StoreAction } from '../../base/types';
import { sendWithFiles, showWithFiles } from '../../files/saga';

const statusOf = (state: RootState, stateKey: string | undefined, id: Id) => state.getIn([stateKey, id, 'fetchStatus']);

/**
 * Changes a record. What the server hasn't named yet can only be changed here: if nobody is sending it, it is posted as it
 * is now, and otherwise `watchNamed` makes up for it.
 */
export function* sendChange(change: StoreAction, post: () => SagaIterator): SagaIterator {
  const { id, stateKey } = change.condition;
  if (!isTemporaryId(id!)) {
    yield call(sendWithFiles, change);
    return;
  }
  const before = yield* read(statusOf, stateKey, id!);
  yield call(showWithFiles, change);
  if (before === 'PostFailed' || before === 'PutFailed') yield call(post);
}

/** The receipt of a corrected record doesn't tell which of its texts was stored, so the last one follows. */
export const watchNamed = (stateKey: string, change: (post: StoreAction, id: Id) => SagaIterator) =>
  watchEach(OBJECT_POST.AFTER_UPDATE_STATE_API, function* followUp({ payload, original }: ResultAction<PostResult>): SagaIterator {
    if (original.condition.stateKey !== stateKey) return;
    for (const id of payload.map((receipt) => String(receipt.id))) {
      if ((yield* read(statusOf, stateKey, id)) === 'putting') yield call(change, original, id);
    }
  });
