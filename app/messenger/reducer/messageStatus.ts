import { Map, OrderedSet } from 'immutable';
import { createReducer } from '../../base/reducer';
import type { Id } from '../../base/types';
import { MESSAGE_STATUS, STATUS_TYPES, type MessageStatusPayload, type StatusType } from '../actions/messageStatus';
import type { MessageStatusEntry, MessageStatuses, ThreadStatuses } from '../selectors/messageStatus';

const rankOf = (type: StatusType) => STATUS_TYPES.indexOf(type);
const outranks = (type: StatusType, other: StatusType) => rankOf(type) > rankOf(other);

const entryOf = (type: StatusType, userIds: OrderedSet<Id>, createdDate: number) =>
  Map({ type, userIds, createdDate }) as unknown as MessageStatusEntry;

/**
 * Keeps the fewest marks that tell how far a thread has got: each reader stands at the newest message they have seen,
 * and older messages keep no lower mark than newer ones.
 */
export const messageStatusReducer = createReducer<MessageStatuses>(Map(), {
  [MESSAGE_STATUS.ADD]: (state, action) => {
    const { threadId, message, type, userIds, meId } = action.payload as MessageStatusPayload;
    const data = message.get('data');
    const [id, offlineId, time] = [data.get('id'), data.get('offlineId'), data.get('createdDate')];
    const readers = type === 'seen' ? OrderedSet(userIds).delete(meId) : OrderedSet<Id>();

    const entries = state.get(threadId);
    if (!entries || entries.isEmpty()) return state.set(threadId, Map([[id, entryOf(type, readers, time)]]));
    const named = renameEntry(entries, offlineId, id);
    const others = named.delete(id);
    const placed = type === 'seen' ? moveReaders(others, readers, time) : { entries: raiseOlder(others, type, time), readers };
    const entry = nextEntry(named, id, type, placed.readers, time);
    return state.set(threadId, entry ? placed.entries.set(id, entry) : placed.entries);
  },
  [MESSAGE_STATUS.REMOVE]: (state, { payload: { threadId, messageId } }) => state.deleteIn([threadId, messageId]),
});

function renameEntry(entries: ThreadStatuses, offlineId: Id | undefined, id: Id): ThreadStatuses {
  const entry = offlineId && offlineId !== id ? entries.get(offlineId) : undefined;
  return entry ? entries.delete(offlineId as Id).set(id, entry) : entries;
}

/** What is still being sent has the phone's time, and follows all that the server has whatever that says. */
const isOlderThan = (time: number, entry: MessageStatusEntry) => entry.get('type') !== 'sending' && entry.get('createdDate') <= time;

/** Takes the readers from the older messages; those already shown at a newer one stay there. */
function moveReaders(entries: ThreadStatuses, incoming: OrderedSet<Id>, time: number) {
  let readers = incoming;
  const kept = entries.withMutations((next) => {
    entries.forEach((entry, id) => {
      const isNewer = !isOlderThan(time, entry);
      if (entry.get('type') !== 'seen') {
        if (!isNewer) next.delete(id);
        return;
      }
      const shown = entry.get('userIds');
      if (isNewer) {
        readers = readers.subtract(shown);
        return;
      }
      const left = shown.subtract(readers);
      if (left.size === shown.size) return;
      if (left.isEmpty()) next.delete(id);
      else next.set(id, entry.set('userIds', left));
    });
  });
  return { entries: kept, readers };
}

function raiseOlder(entries: ThreadStatuses, type: StatusType, time: number): ThreadStatuses {
  return entries.map((entry) =>
    isOlderThan(time - 1, entry) && outranks(type, entry.get('type')) ? entry.set('type', type) : entry,
  );
}

function nextEntry(entries: ThreadStatuses, id: Id, type: StatusType, readers: OrderedSet<Id>, time: number) {
  const entry = entries.get(id);
  if (!entry) return isWorthAnEntry(entries, type, readers, time) ? entryOf(type, readers, time) : undefined;
  if (type !== 'seen') return outranks(type, entry.get('type')) ? entryOf(type, readers, time) : entry;
  return entryOf(type, entry.get('type') === 'seen' ? entry.get('userIds').union(readers) : readers, time);
}

/** A message gets a mark of its own only when it is newer than some mark of a higher rank, or there is none. */
function isWorthAnEntry(entries: ThreadStatuses, type: StatusType, readers: OrderedSet<Id>, time: number): boolean {
  if (type === 'seen') return !readers.isEmpty();
  const higher = entries.filter((entry) => outranks(entry.get('type'), type));
  if (higher.isEmpty()) return true;
  return STATUS_TYPES.some((rank) => {
    const latest = higher.filter((entry) => entry.get('type') === rank).map((entry) => entry.get('createdDate')).max();
    return latest !== undefined && time > latest;
  });
}
