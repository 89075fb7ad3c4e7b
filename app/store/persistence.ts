import type { Store } from 'redux';
import { createActionNoAppID } from '../base/actions';
import { logFailure } from '../base/logFailure';
import type { Reducer } from '../base/reducer';
import type { PersistentMap, Persistor, RootState, StoreAction } from '../base/types';
import type { KeyValueStore } from '../platform/storage';
import { readPersisted, restoreState } from './restore';

const STORAGE_KEY = 'persist:root';
const THROTTLE = 1_800_000;
const RESTORE = 'PERSIST_RESTORE';

interface Settings {
  storage: KeyValueStore;
  /** Root keys that start anew with each run. */
  blacklist: string[];
  /** Members of saved root keys that stay out of the stored text. */
  unsavedPaths: string[][];
}

export function persistReducer(reducer: Reducer<RootState>): Reducer<RootState> {
  const initial = reducer(undefined, createActionNoAppID('INITIAL_STATE'));
  return (state, action) =>
    action.type === RESTORE
      ? restoreState(initial, state ?? initial, action.payload as Record<string, unknown>)
      : reducer(state, action);
}

/** Keeps the state on the phone between runs, writing only the root keys that have changed. */
export function persistStore(store: Store<RootState, StoreAction>, { storage, blacklist, unsavedPaths }: Settings): Persistor {
  const written = new Map<string, { value: unknown; text: string }>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopped = false;
  let writing: Promise<void> = Promise.resolve();

  const textOf = (key: string, value: unknown) => {
    const known = written.get(key);
    if (known && known.value === value) return known.text;
    const omitted = unsavedPaths.filter(([root]) => root === key);
    const plain = omitted.reduce((slice, [, ...path]) => (slice as PersistentMap).deleteIn(path), value);
    const text = `${JSON.stringify(key)}:${JSON.stringify(JSON.stringify(plain))}`;
    written.set(key, { value, text });
    return text;
  };

  async function write() {
    clearTimeout(timer);
    timer = undefined;
    if (stopped) return;
    const members = [...store.getState()].filter(([key]) => !blacklist.includes(key));
    try {
      await storage.setItem(STORAGE_KEY, `{${members.map(([key, value]) => textOf(key, value)).join(',')}}`);
    } catch (error) {
      logFailure('writing the state', error);
      schedule();
    }
  }

  function schedule() {
    if (!stopped) timer ??= setTimeout(() => void persistor.flush(), THROTTLE);
  }

  async function restore() {
    try {
      const payload = readPersisted(await storage.getItem(STORAGE_KEY));
      for (const key of blacklist) delete payload[key];
      if (!stopped) store.dispatch(createActionNoAppID(RESTORE, payload));
    } catch (error) {
      logFailure('restoring the state', error);
    }
    store.subscribe(schedule);
  }

  const persistor: Persistor = {
    restored: restore(),
    // Never before restoring: it would replace an earlier run's state by the little that this one has.
    flush: () => (writing = Promise.all([writing, persistor.restored]).then(write)),
    stop() {
      stopped = true;
      clearTimeout(timer);
    },
  };
  return persistor;
}
