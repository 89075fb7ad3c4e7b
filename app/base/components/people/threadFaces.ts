import { OrderedSet } from 'immutable';
import type { ThreadKind } from '../../../messenger/types';
import type { Id, PersistentMap } from '../../types';

interface Members {
  ids: OrderedSet<Id>;
  /** What is known of each member, with the time of their last message. */
  items: PersistentMap | undefined;
  meId: Id;
}

/** The members whose pictures stand for a thread: the other one of a direct thread, up to three of a group. */
export function threadFaces(kind: ThreadKind | undefined, { ids, items, meId }: Members): Id[] {
  const members = ids.toArray();
  if (kind === 'chat') {
    const other = members[0] === meId ? members.at(-1) : members[0];
    return other === undefined ? [] : [other];
  }
  if (members.length <= 2 || !items || items.size <= 2) return members.slice(0, 3);
  // Each is looked up once: with every mark of a group of thousands this is asked for anew.
  return ids.toSeq().sortBy((id) => -Number(items.getIn([id, 'data', 'lastSent']) ?? 0)).take(3).toArray();
}
