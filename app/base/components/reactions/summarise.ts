import type { OrderedSet } from 'immutable';
import type { Id } from '../../types';

/** Whom the line under something names: the user, one other, and how many more. */
export function summarise(userIds: OrderedSet<Id>, meId: Id, total: number) {
  const isMine = userIds.has(meId);
  const otherId = userIds.take(2).find((id) => id !== meId);
  return { isMine, otherId, rest: Math.max(0, total - Number(isMine) - Number(Boolean(otherId))) };
}
