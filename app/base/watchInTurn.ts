import type { Action } from 'redux';
import { call, take, type ActionPattern } from 'redux-saga/effects';
import { handle, type Watcher, type Worker } from './keepAlive';
import type { ActionCondition, StoreAction } from './types';

/** Handles one action at a time. Those that come meanwhile ask for the same again and are passed over. */
export function watchInTurn<Taken extends StoreAction>(pattern: ActionPattern, worker: Worker<Taken>): Watcher {
  return function* watchActionsInTurn() {
    for (;;) {
      const action = (yield take(pattern)) as Taken;
      yield call(handle<Taken>, worker, action);
    }
  };
}

/** Picks the results whose intent carries the action key, and the other members given. */
export function answersTo(type: string, actionKey: string, more: ActionCondition = {}) {
  const wanted = Object.entries({ ...more, actionKey });
  return (action: Action) => {
    if (action.type !== type) return false;
    const condition = ((action as StoreAction).original as StoreAction | null)?.condition;
    return wanted.every(([key, value]) => condition?.[key] === value);
  };
}
