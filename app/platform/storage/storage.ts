import { SQLiteStorage } from 'expo-sqlite/kv-store';
import * as SecureStore from 'expo-secure-store';
import { allOf, inOrder, type KeyValueStore } from './keyValueStore';

export type { KeyValueStore } from './keyValueStore';

/** For tokens and passwords: encrypted with a key that does not leave the phone. */
export const secretStore = inOrder(protectedStore());

const rows = new SQLiteStorage('storage');
/** The key under which the id of the token's owner is stored. */
const OWNER = 'meId';

export const localStore = inOrder({
  getItem: async (key) => (key === OWNER ? await secretStore.getItem(key) : null) ?? rows.getItem(key),
  /**
   * On a full phone SQLite refuses even the smallest text. The token's owner then goes to the protected store, which has both at least
   * until the program ends, and so for the reload that follows a sign-in.
   */
  async setItem(key, value) {
    try {
      await rows.setItem(key, value);
      if (key === OWNER) await secretStore.removeItem(key);
    } catch (error) {
      if (key !== OWNER) throw error;
      await secretStore.setItem(key, value);
    }
  },
  /** SQLite needs some room even to delete, for its journal. On a full phone that is kept in memory: the next user is to find nothing. */
  async removeItem(key) {
    try {
      await rows.removeItem(key);
    } catch {
      const database = await rows['getDbAsync']();
      await database.execAsync('PRAGMA journal_mode = MEMORY');
      await rows.removeItem(key).finally(() => database.execAsync('PRAGMA journal_mode = DELETE'));
    }
  },
  clear: () => rows.clear(),
  getAllKeys: () => rows.getAllKeys(),
});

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
      // A full phone reports each deletion as failed, though the value is gone until the program ends.
      await allOf([...(await readNames()), NAMES].map((key) => SecureStore.deleteItemAsync(key)));
    },
  };
}
