import { inTurn } from '../turns';

/** Texts under text keys. Operations take effect in the order in which they were asked for. */
export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): Promise<void>;
  getAllKeys(): Promise<string[]>;
}

/** Where the first window saves its state. Further ones put a name of their own behind it. */
export const SAVED_STATE = 'persist:root';

/** Whether there was no room for a text; browser and phone say so each in their own way. */
export const isFull = (error: unknown) => /QuotaExceededError|SQLITE_FULL|disk is full/.test(String(error));

/** Lets each come to its end, also where one fails. */
export async function allOf(operations: Promise<void>[]): Promise<void> {
  const results = await Promise.allSettled(operations);
  const failed = results.find((result) => result.status === 'rejected');
  if (failed) throw failed.reason;
}

/**
 * Serves one operation after the other. Callers write without waiting and count on the next read to see it,
 * which the stores underneath promise only within one connection, or not at all.
 */
export function inOrder(store: KeyValueStore): KeyValueStore {
  const next = <Result>(operation: () => Promise<Result>) => inTurn(store, operation);
  return {
    getItem: (key) => next(() => store.getItem(key)),
    setItem: (key, value) => next(() => store.setItem(key, value)),
    removeItem: (key) => next(() => store.removeItem(key)),
    clear: () => next(() => store.clear()),
    getAllKeys: () => next(() => store.getAllKeys()),
  };
}
