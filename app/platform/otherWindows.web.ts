import { openedAs } from './openedAs';

export const MOST_WINDOWS = 20;

/** Takes something for as long as this window is open, and answers whether no other has it. */
export const claim = (name: string): Promise<boolean> =>
  new Promise((resolve) => {
    const keep = (lock: Lock | null) => {
      resolve(lock !== null);
      return lock && new Promise(() => undefined);
    };
    // Pages without encryption have no locks, and can't tell each other apart.
    if (!navigator.locks) resolve(true);
    else navigator.locks.request(name + openedAs, { ifAvailable: true }, keep).catch(() => resolve(true));
  });

const others = new BroadcastChannel(`signedOut${openedAs}`);
export const tellSignedOut = () => others.postMessage(null);
export const onSignedOutElsewhere = (handler: () => void) => void (others.onmessage = handler);
