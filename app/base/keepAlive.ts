import { all, call, delay, spawn } from 'redux-saga/effects';
import type { SagaIterator } from 'redux-saga';
import { logFailure } from './logFailure';

export type Watcher = () => SagaIterator<unknown>;

const PAUSE = 1000;

/** Runs a watcher for the life of the app, on its own: whatever ends it, it starts again after a pause. */
export function keepAlive(watcher?: Watcher): Watcher {
  return function* keepAliveSaga() {
    if (watcher) yield spawn(runForEver, watcher);
  };
}

function* runForEver(watcher: Watcher) {
  for (;;) {
    try {
      yield call(watcher);
    } catch (error) {
      logFailure(watcher.name, error);
    }
    yield delay(PAUSE);
  }
}

/** A feature saga: starts all of its watchers, and is over once they run. */
export function startWatchers(...watchers: Watcher[]): Watcher {
  return function* featureSaga() {
    yield all(watchers.map((watcher) => call(keepAlive(watcher))));
  };
}
