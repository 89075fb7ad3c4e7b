import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { isTemporaryId } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { OBJECT_POST } from '../../base/sagas';
import type { Id, NormalisedPayload, PostResult, ResultAction, RootState, StoreAction } from '../../base/types';
import { sendWithFiles, showWithFiles } from '../../files/saga';

const noteOf = (state: RootState, stateKey: string, id: Id, note: string) => state.getIn([stateKey, id, note]);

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
  yield call(showWithFiles, change);
  if ((yield* read(noteOf, stateKey!, id!, 'fetchStatus')) === 'PostFailed') yield call(post);
}

/** The receipt of a corrected record doesn't tell which of its texts was stored, so the last one follows. */
export const watchNamed = (stateKey: string, change: (post: StoreAction, id: Id) => SagaIterator) =>
  watchEach(OBJECT_POST.AFTER_UPDATE_STATE_API, function* followUp({ payload, original }: ResultAction<PostResult>): SagaIterator {
    if (original.condition.stateKey !== stateKey) return;
    for (const id of payload.map((receipt) => String(receipt.id))) {
      if (yield* read(noteOf, stateKey, id, 'isCorrected')) yield call(change, original, id);
    }
  });

/** Whoever wrote a change that the server refuses sees what the others see, beside the offer to send it again. */
export const watchRefused = (stateKey: string, readAnew: (change: StoreAction<NormalisedPayload>) => SagaIterator) =>
  watchEach(OBJECT_API.PUT.FAILURE, function* showStored({ original }: ResultAction<unknown, NormalisedPayload>): SagaIterator {
    const { id, stateKey: changedKey } = original.condition;
    if (changedKey === stateKey && (yield* read(noteOf, stateKey, id!, 'refused'))) yield call(readAnew, original);
  });
