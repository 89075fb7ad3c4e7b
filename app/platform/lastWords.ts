import type { KeyValueStore } from './keyValueStore';

let isLeaving = false;
// Captured, so that it is known before others write because of it.
window.addEventListener('pagehide', () => (isLeaving = true), { capture: true });
window.addEventListener('pageshow', () => (isLeaving = false), { capture: true });

/**
 * A database may drop what a page gives it while being left. Local storage takes it at once, as far as there is room,
 * and keeps it until the database has stored something later.
 */
export function keepLastWords(store: KeyValueStore, prefix: string): KeyValueStore {
  const forget = (key: string) => localStorage.removeItem(prefix + key);
  return {
    getItem: async (key) => localStorage.getItem(prefix + key) ?? store.getItem(key),
    async setItem(key, value) {
      if (isLeaving) {
        forget(key);
        try {
          localStorage.setItem(prefix + key, value);
        } catch {
          // There is no room: most often the database manages.
        }
      }
      await store.setItem(key, value);
      if (!isLeaving) forget(key);
    },
    async removeItem(key) {
      forget(key);
      await store.removeItem(key);
    },
    async clear() {
      for (const key of Object.keys(localStorage)) if (key.startsWith(prefix)) localStorage.removeItem(key);
      await store.clear();
    },
  };
}
