import { inOrder, type KeyValueStore } from './keyValueStore';

let isLeaving = false;
window.addEventListener('pagehide', () => (isLeaving = true));
window.addEventListener('pageshow', () => (isLeaving = false));

/**
 * The database of a page that is being left may drop what it is given, and never answer what it was asked before.
 * So local storage takes the text at once, as far as there is room, and keeps it until the database has stored a later one.
 */
export function keepLastWords(store: KeyValueStore, prefix: string): KeyValueStore {
  const forget = (key: string) => localStorage.removeItem(prefix + key);
  const keep = (key: string, value: string) => {
    try {
      localStorage.setItem(prefix + key, value);
      return true;
    } catch {
      return false;
    }
  };
  const keptHere = () => Object.keys(localStorage).flatMap((key) => (key.startsWith(prefix) ? [key.slice(prefix.length)] : []));
  const ordered = inOrder({
    getItem: async (key) => localStorage.getItem(prefix + key) ?? store.getItem(key),
    async setItem(key, value) {
      try {
        await store.setItem(key, value);
      } catch (error) {
        // On a nearly full disk browsers refuse writes only to databases. A sign-in would be lost as the page reloads after it.
        if (!keep(key, value)) throw error;
        return;
      }
      if (!isLeaving) forget(key);
    },
    async removeItem(key) {
      forget(key);
      await store.removeItem(key);
    },
    async clear() {
      keptHere().forEach(forget);
      await store.clear();
    },
    getAllKeys: async () => [...new Set([...keptHere(), ...(await store.getAllKeys())])],
  });
  return {
    ...ordered,
    setItem(key, value) {
      if (isLeaving) {
        forget(key);
        // If local storage is full, the database usually still takes the text.
        keep(key, value);
      }
      return ordered.setItem(key, value);
    },
  };
}
