import { openedAs } from './openedAs';

export const MOST_WINDOWS = 20;
/** A window that closes lets go of its place only a moment later, in milliseconds. */
const CLOSING = 500;

const claimed: Promise<boolean>[] = [];

/** Takes one of the windows' places for as long as this one is open, and answers whether no other has it. */
export const claim = (place: number): Promise<boolean> => (claimed[place] ??= request(`window ${place}${openedAs}`));

const request = (name: string) =>
  new Promise<boolean>((resolve) => {
    const keep = () => {
      resolve(true);
      return new Promise(() => undefined);
    };
    // Pages without encryption have no locks, and can't tell each other apart.
    if (!navigator.locks) return resolve(true);
    const wait = new AbortController();
    navigator.locks.request(name, { signal: wait.signal }, keep).catch(() => resolve(false));
    // Counted from an answer that comes after that of a free place: a slow start would take the time for itself.
    const giveUp = () => void setTimeout(() => wait.abort(), CLOSING);
    navigator.locks.query().then(giveUp, giveUp);
  });

const others = new BroadcastChannel(`signedOut${openedAs}`);
export const tellSignedOut = () => others.postMessage(null);
export const onSignedOutElsewhere = (handler: () => void) => void (others.onmessage = handler);
