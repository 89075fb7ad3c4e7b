import { SQLiteStorage } from 'expo-sqlite/kv-store';
import * as SecureStore from 'expo-secure-store';
import { inOrder, type KeyValueStore } from './keyValueStore';

export type { KeyValueStore } from './keyValueStore';

export const localStore = inOrder(new SQLiteStorage('storage'));

/** For tokens and passwords: encrypted with a key that does not leave the phone. */
export const secretStore = inOrder(protectedStore());

/** The phone's protected store can't list its keys, so the names in use are kept there as well. */
function protectedStore(): KeyValueStore {
  const NAMES = 'storedNames';
  const readNames = async () => new Set(JSON.parse((await SecureStore.getItemAsync(NAMES)) ?? '[]') as string[]);
  return {
    getAllKeys: async () => [...(await readNames())],
    getItem: (key) => SecureStore.getItemAsync(key),
    async setItem(key, value) {
      const names = await readNames();
      // The name first: after a crash in between, clearing still finds the value.
      if (!names.has(key)) await SecureStore.setItemAsync(NAMES, JSON.stringify([...names, key]));
      await SecureStore.setItemAsync(key, value);
    },
    removeItem: (key) => SecureStore.deleteItemAsync(key),
    async clear() {
      for (const key of await readNames()) await SecureStore.deleteItemAsync(key);
      await SecureStore.deleteItemAsync(NAMES);
    },
  };
}
