import { inOrder, type KeyValueStore } from './keyValueStore';

export type { KeyValueStore } from './keyValueStore';

/** Keep one across two runs of the client, and the second finds what the first has stored. */
export function createMemoryStore(): KeyValueStore {
  const values = new Map<string, string>();
  return inOrder({
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
    clear: async () => values.clear(),
    getAllKeys: async () => [...values.keys()],
  });
}

let stores = { local: createMemoryStore(), secret: createMemoryStore() };

/** Puts other stores in the place of the current ones; what is left out starts empty. */
export function useStores({ local = createMemoryStore(), secret = createMemoryStore() }: Partial<typeof stores> = {}) {
  stores = { local, secret };
}

export const localStore = current('local');
export const secretStore = current('secret');

function current(kind: keyof typeof stores): KeyValueStore {
  return {
    getItem: (key) => stores[kind].getItem(key),
    setItem: (key, value) => stores[kind].setItem(key, value),
    removeItem: (key) => stores[kind].removeItem(key),
    clear: () => stores[kind].clear(),
    getAllKeys: () => stores[kind].getAllKeys(),
  };
}
