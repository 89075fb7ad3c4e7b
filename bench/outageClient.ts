import { setTimeout as pause } from 'node:timers/promises';

export const MESSAGES = 400;
export const DURATION = 12_000;
export const GROUP = 'gid.400001';

export type Order = 'write' | 'report' | 'scrollUp';

export interface Report {
  /** Written, and neither sent nor given up. */
  waiting: number;
  failed: number;
  /** By conversation, oldest first. */
  shown: string[][];
}

/** One person's client below its screens, in a process of its own: it writes, and tells what it shows, when told to. */
export async function beClient([person, partner, main, outside, token]: string[]) {
  Object.assign(globalThis, { localService: { main, outside } });
  const { localStore, secretStore } = await import('../app/platform/storage');
  await Promise.all([secretStore.setItem('token', token!), localStore.setItem('meId', person!)]);
  const { store, persistor } = await import('../app/store/store');
  const { messageUI, uiAppActions } = await import('../app/messenger/actions');
  const { getStateMessage, messagesSelector, threadMessageIdsSelector } = await import('../app/messenger/selectors');
  const { placesOf } = await import('../app/messenger/reducer/messageTree');
  const { lifecycle, updateTabFocus } = await import('../app/session/actions');
  const { followPhone } = await import('../app/shell/components/followPhone');
  const threadIds = [`cid.${partner}`, GROUP];

  /** The sample data holds other messages. */
  const isOurs = (text: unknown) => String(text).startsWith('#');

  function report(): Report {
    const state = store.getState();
    const tree = getStateMessage(state).toObject() as unknown as Parameters<typeof placesOf>[0];
    const written = threadIds.map((threadId) =>
      [...placesOf(tree, threadId)].reverse().flatMap(({ id }) => {
        const message = messagesSelector.get(state, id);
        return message && isOurs(message.get('data').get('content')) ? [message] : [];
      }),
    );
    const pending = written.flat().filter((message) => message.get('data').get('id').includes('-'));
    const failed = pending.filter((message) => message.get('fetchStatus') === false).length;
    const shown = written.map((messages) => messages.map((message) => String(message.get('data').get('content'))));
    return { waiting: pending.length - failed, failed, shown };
  }

  async function write() {
    const start = Date.now();
    for (let count = 0; count < MESSAGES; count++) {
      store.dispatch(messageUI.sendMessage({ threadId: threadIds[count % 2]!, content: `#${person} ${count}` }));
      await pause(Math.max(0, start + ((count + 1) * DURATION) / MESSAGES - Date.now()));
    }
    return report();
  }

  /** A conversation that caught up holds its latest pages; the rest comes as somebody scrolls up. */
  async function scrollUp() {
    for (const threadId of threadIds) {
      if (threadMessageIdsSelector.getInfo(store.getState(), threadId, 'older204')) continue;
      await new Promise<void>((answered) =>
        store.dispatch(messageUI.getList(threadId, 'OLDER', () => answered(), undefined, { limit: 500 })),
      );
      await pause(20);
    }
    return report();
  }

  await persistor.restored;
  followPhone(store);
  store.dispatch(lifecycle.start(true) as never);
  store.dispatch(updateTabFocus('messenger'));
  for (const threadId of threadIds) {
    store.dispatch(uiAppActions.ui.updateThreadSelected(threadId));
    store.dispatch(messageUI.getList(threadId, 'NEWER', undefined, undefined, { limit: 15 }));
  }
  const orders = { write, report, scrollUp };
  process.on('message', async (order: Order) => process.send!(await orders[order]()));
}
