import { buffers, channel } from 'redux-saga';
import type { Id } from '../../base/types';

const PAUSE = 2000;

/** How many views show a user's presence now. */
const counts = new Map<Id, number>();
export const presence = {
  /** Users whose presence the server has yet to be asked for, or to stop sending. */
  toSubscribe: new Set<Id>(),
  toUnsubscribe: new Set<Id>(),
  /** Tells that no view has come or gone for a while. */
  settled: channel<true>(buffers.sliding(1)),
  getCount: (userId: Id) => counts.get(userId),
  getAll: () => counts,
};

let timer: ReturnType<typeof setTimeout> | undefined;

/** Views call this as they appear and go: a scrolling list must cost no actions and few requests. */
export function watchSubscribeOnlineNotDispatch(userId: Id, event: 'mount' | 'unmount') {
  const count = counts.get(userId);
  if (event === 'mount') {
    if (count === undefined) presence.toSubscribe.add(userId);
    if (count === 0) presence.toUnsubscribe.delete(userId);
    counts.set(userId, (count ?? 0) + 1);
  } else {
    if (count === 1) presence.toUnsubscribe.add(userId);
    if (count) counts.set(userId, count - 1);
  }
  clearTimeout(timer);
  timer = setTimeout(() => presence.settled.put(true), PAUSE);
}

/** A view may have come back while the server was told to stop: then it has to start again. */
export function forgetUnsubscribed(userIds: Id[]) {
  for (const userId of userIds) {
    presence.toUnsubscribe.delete(userId);
    if (counts.get(userId)) presence.toSubscribe.add(userId);
    else {
      counts.delete(userId);
      presence.toSubscribe.delete(userId);
    }
  }
}
