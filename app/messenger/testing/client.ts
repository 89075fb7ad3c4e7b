import { vi } from 'vitest';
import type { LocalService } from '../../../local-service';
import type { Id, RootState, StoreAction } from '../../base/types';
import type { MessageTree } from '../reducer/messageTree';
import type { createMemoryStore } from '../../platform/storage.node';

type Stores = Record<'local' | 'secret', ReturnType<typeof createMemoryStore>>;

/** The whole program of one person, without its screens. */
export interface Client {
  meId: Id;
  dispatch: (action: StoreAction) => void;
  getState: () => RootState;
  /** Does what the conversation screen does as it appears. */
  open: (threadId: Id) => void;
  /** Does what its back button does. */
  leave: () => void;
  /** Scrolls up until the conversation shows so many messages, or its first. */
  loadOlder: (threadId: Id, count: number) => Promise<void>;
  send: (threadId: Id, content: string) => void;
  /** What the conversation shows, oldest first. */
  shownTexts: (threadId: Id) => string[];
  /** The phone puts the app away, or brings it back. */
  changeAppState: (state: 'active' | 'background') => void;
  notifications: () => { title?: string; message: string; bigText?: string; subText?: string }[];
  /** Ends the program; given to `startClient`, the stores let another run go on where this one was. */
  stop: () => Promise<Stores>;
}

/**
 * Starts the program for a person. The program is made of singletons, so each client loads modules of its own:
 * start one after the other, and take what tests dispatch from `client.actions`.
 */
export async function startClient(service: LocalService, personId: Id, stores?: Stores) {
  Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
  vi.resetModules();
  const platform = (await import('../../platform/storage')) as unknown as typeof import('../../platform/storage.node');
  const kept: Stores = stores ?? { local: platform.createMemoryStore(), secret: platform.createMemoryStore() };
  platform.useStores(kept);
  const { storage } = await import('../../base/storage');
  const { token, meId } = service.signIn(personId);
  await Promise.all([storage.set('token', token), storage.set('meId', meId)]);

  const [{ store, persistor, stopTasks }, { removeMqttClient }, { followPhone }, shell, messenger, selectors, { placesOf }, app, notices] =
    await Promise.all([
      import('../../store/store'),
      import('../../store/mqttMiddleware'),
      import('../../shell/components/followPhone'),
      import('../../shell/actions'),
      import('../actions'),
      import('../selectors'),
      import('../reducer/messageTree'),
      import('../../platform/app') as Promise<unknown> as Promise<typeof import('../../platform/app.node')>,
      import('../../platform/notifications') as Promise<unknown> as Promise<
        typeof import('../../platform/notifications.node')
      >,
    ]);
  await persistor.restored;
  const dispatch = (action: unknown) => void store.dispatch(action as StoreAction);
  const unfollow = followPhone(store as never);
  dispatch(shell.lifecycle.start(true));

  let shown = '';
  const { uiAppActions, messageUI } = messenger;
  const client: Client = {
    meId,
    dispatch,
    getState: store.getState,
    open(threadId) {
      shown = threadId;
      dispatch(uiAppActions.ui.updateThreadSelected(threadId));
      dispatch(shell.updateTabFocus('messenger'));
      dispatch(messageUI.getList(threadId, 'NEWER', undefined, undefined, { limit: 15 }));
    },
    leave() {
      dispatch(uiAppActions.ui.updateThreadSelected(''));
      dispatch(messageUI.clear(shown));
    },
    async loadOlder(threadId, count) {
      for (let known = -1; client.shownTexts(threadId).length < count; ) {
        const shown = client.shownTexts(threadId).length;
        if (shown === known) return;
        known = shown;
        await new Promise((loaded) =>
          dispatch(messageUI.getList(threadId, 'OLDER', loaded, undefined, { limit: 50 }, { forceGet: true })),
        );
        await new Promise((merged) => setTimeout(merged));
      }
    },
    send: (threadId, content) =>
      dispatch(messageUI.sendMessage({ threadId, content, typeMessenger: 'NORMAL_MSG_TYPE' })),
    shownTexts(threadId) {
      const tree = selectors.getStateMessage(store.getState()).toObject() as unknown as MessageTree;
      const ids = [...placesOf(tree, threadId)].map(({ id }) => id).reverse();
      return ids.map((id) => String(selectors.messagesSelector.get(store.getState(), id)?.get('data').get('content')));
    },
    changeAppState: app.phone.changeAppState,
    notifications: () => [...notices.shownNotifications.values()],
    async stop() {
      await persistor.flush();
      persistor.stop();
      unfollow();
      removeMqttClient();
      stopTasks();
      return kept;
    },
  };
  return { ...client, actions: { ...messenger, shell }, selectors: { ...selectors } };
}
