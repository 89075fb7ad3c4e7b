import type { SagaIterator } from 'redux-saga';
import { select } from 'redux-saga/effects';
import type { RootState } from './types';

/** What a selector finds in the state. Through `yield select` the compiler would believe any type that is written beside it. */
export function* read<Found, Args extends unknown[]>(
  selector: (state: RootState, ...args: Args) => Found,
  ...args: Args
): SagaIterator<Found> {
  return (yield select(selector, ...args)) as Found;
}
