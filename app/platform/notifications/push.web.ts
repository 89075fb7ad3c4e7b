import { localStore } from '../storage/storage';
import type { PushOptions } from './push';

export type { PushOptions } from './push';

const KEY = 'browserPushToken';

/** A page has no push service of this kind; its made-up token lets registering work, and nothing is ever sent to it. */
export async function configurePush({ onRegister }: PushOptions) {
  let token = await localStore.getItem(KEY);
  if (!token) {
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    token = `browser-${Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')}`;
    await localStore.setItem(KEY, token);
  }
  onRegister({ token });
}

export const giveUpPushToken = () => localStore.removeItem(KEY);
