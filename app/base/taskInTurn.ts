import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { takeTurn } from '../platform/turns';

/** Does something once all that stood in the same queue before it is over. */
export function* taskInTurn<Result>(queue: unknown, task: () => SagaIterator<Result>): SagaIterator<Result> {
  const turn = takeTurn(queue);
  try {
    yield call(() => turn.begins);
    return yield* task();
  } finally {
    turn.end();
  }
}
