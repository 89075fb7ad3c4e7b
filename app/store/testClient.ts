import { vi } from 'vitest';
import type { LocalService } from '../../local-service';
import type { RootState } from '../base/types';
import type { KeyValueStore } from '../platform/storage/storage';

interface Phone {
  local: KeyValueStore;
  secret: KeyValueStore;
}

/**
 * Starts the whole client below its screens, as a phone starts the program. Given the stores of an earlier run,
 * it finds what that one has saved.
 */
export async function startClient({ main, outside }: LocalService, phone?: Phone) {
  vi.resetModules();
  Object.assign(globalThis, { localService: { main, outside } });
  const storage = await import('../platform/storage/storage.node');
  const stores = phone ?? { local: storage.createMemoryStore(), secret: storage.createMemoryStore() };
  storage.useStores(stores);
  const { store, persistor, stopTasks } = await import('./store');
  const mqtt = await import('../session/connection');
  // No screen does anything before.
  await persistor.restored;

  return {
    ...stores,
    store,
    persistor,
    phone: (await import('../platform/app.node')).phone,
    select: <Value>(selector: (state: RootState) => Value) => selector(store.getState()),
    dispatch: (action: { type: string }) => void store.dispatch(action as never),
    stop() {
      stopTasks();
      persistor.stop();
      mqtt.removeMqttClient();
    },
  };
}

export type Client = Awaited<ReturnType<typeof startClient>>;
