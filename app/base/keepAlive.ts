import type { SagaIterator, Task } from 'redux-saga';
import { all, call, delay, fork, spawn, take, type ActionPattern } from 'redux-saga/effects';
import { logFailure } from './logFailure';
import type { StoreAction } from './types';

export type Watcher = () => SagaIterator<unknown>;
export type Worker<Action> = (action: Action) => SagaIterator<unknown>;

const PAUSE = 1000;
const running = new Set<Task>();

/** Runs a watcher for the life of the app, on its own: whatever ends it, it starts again after a pause. */
export function keepAlive(watcher?: Watcher): Watcher {
  return function* keepAliveSaga() {
    if (watcher) yield call(startDetached, () => runForEver(watcher));
  };
}

/** Starts a saga that belongs to nobody, and so ends with nobody. */
export function* startDetached(saga: Watcher): SagaIterator {
  running.add((yield spawn(saga)) as Task);
}

function* runForEver(watcher: Watcher): SagaIterator {
  for (;;) {
    try {
      yield call(watcher);
    } catch (error) {
      logFailure(watcher.name, error);
    }
    yield delay(PAUSE);
  }
}

/** Ends all watchers with what they started; only signing out does this, just before the restart. */
export function stopWatchers() {
  running.forEach((task) => task.cancel());
  running.clear();
}

/** A feature saga: starts all of its watchers, and is over once they run. */
export function startWatchers(...watchers: Watcher[]): Watcher {
  return function* featureSaga() {
    yield all(watchers.map((watcher) => call(keepAlive(watcher))));
  };
}

/** A watcher with a worker for each action; a worker that fails is reported and harms no other. */
export function watchEach<Action extends StoreAction>(pattern: ActionPattern, worker: Worker<Action>): Watcher {
  return function* watchEachAction() {
    for (;;) {
      const action = (yield take(pattern)) as Action;
      yield fork(handle<Action>, worker, action);
    }
  };
}

/** Handles one action at a time. Those that come meanwhile ask for the same again and are passed over. */
export function watchInTurn<Action extends StoreAction>(pattern: ActionPattern, worker: Worker<Action>): Watcher {
  return function* watchActionsInTurn() {
    for (;;) {
      const action = (yield take(pattern)) as Action;
      yield call(handle<Action>, worker, action);
    }
  };
}

export function* handle<Action extends StoreAction>(worker: Worker<Action>, action: Action): SagaIterator {
  try {
    yield call(worker, action);
  } catch (error) {
    logFailure(action.type, error);
  }
}
