import { call, take, type ActionPattern } from 'redux-saga/effects';
import { handle, type Watcher, type Worker } from './keepAlive';
import type { StoreAction } from './types';

/** Handles one action at a time. Those that come meanwhile ask for the same again and are passed over. */
export function watchInTurn<Taken extends StoreAction>(pattern: ActionPattern, worker: Worker<Taken>): Watcher {
  return function* watchActionsInTurn() {
    for (;;) {
      const action = (yield take(pattern)) as Taken;
      yield call(handle<Taken>, worker, action);
    }
  };
}
