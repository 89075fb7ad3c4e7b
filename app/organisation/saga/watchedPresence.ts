import { buffers, channel } from 'redux-saga';
import type { Id } from '../../base/types';

const PAUSE = 2000;

/** How many views show a user's presence now. */
export const shown = new Map<Id, number>();
/** Tells that for a while no view has come or gone, and nobody has become known. */
export const settled = channel<true>(buffers.sliding(1));

let timer: ReturnType<typeof setTimeout> | undefined;

export function waitUntilSettled() {
  clearTimeout(timer);
  timer = setTimeout(() => settled.put(true), PAUSE);
}

/** Views call this as they appear and go: a scrolling list must cost no actions and few requests. */
export function watchSubscribeOnlineNotDispatch(userId: Id, event: 'mount' | 'unmount') {
  const count = (shown.get(userId) ?? 0) + (event === 'mount' ? 1 : -1);
  if (count > 0) shown.set(userId, count);
  else shown.delete(userId);
  waitUntilSettled();
}
