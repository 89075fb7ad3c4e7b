import { createStore, type UseStore } from 'idb-keyval';

/**
 * A store in the page's database in which each operation is a transaction of its own, closed at once. Otherwise it stays open
 * until the page has heard the answer. One that is being left never does: what it wrote may be lost, and Safari keeps it for the
 * way back with its transaction, behind which every later page waits without end.
 */
export function createPageStore(database: string, name: string): UseStore {
  const store = createStore(database, name);
  return (mode, operate) =>
    store(mode, (entries) => {
      const answer = operate(entries);
      entries.transaction.commit();
      return answer;
    });
}
