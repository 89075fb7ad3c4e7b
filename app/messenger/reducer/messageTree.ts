import { Map, OrderedSet } from 'immutable';
import { isTemporaryId } from '../../base/edgeState';
import { generateUUID } from '../../base/generateUUID';
import type { Id, Persistent } from '../../base/types';

type Key = string;
type Keys = OrderedSet<Key>;

/** A run of messages by one sender. */
export type SenderGroup = Persistent<{ id: Id; timestamp: number }>;

/** Days of a thread, conversations of a day, senders' runs of a conversation, messages of a run: all oldest first. */
export interface MessageTree {
  hasDate: Map<Id, Keys>;
  date: Map<Key, number>;
  hasConversation: Map<Key, Keys>;
  conversation: Map<Key, number>;
  hasSender: Map<Key, Keys>;
  sender: Map<Key, SenderGroup>;
  message: Map<Key, OrderedSet<Id>>;
  /** By message: what it is ordered by. */
  time: Map<Id, number>;
}

export interface TreeMessage {
  id: Id;
  senderId: Id;
  time: number;
}

/** Where a message stands. */
export interface Place {
  id: Id;
  senderKey: Key;
  conversationKey: Key;
  dateKey: Key;
}

type End = 'oldest' | 'newest';

const CONVERSATION_GAP = 1_800_000;
const NO_KEYS: Keys = OrderedSet();

export const isSameDay = (one: number, other: number) => new Date(one).toDateString() === new Date(other).toDateString();

const endOf = (keys: Keys | undefined, end: End) => (end === 'newest' ? keys?.last() : keys?.first());

const addAt = (keys: Keys | undefined, key: Key, end: End) =>
  end === 'newest' ? (keys ?? NO_KEYS).add(key) : OrderedSet([key]).union(keys ?? NO_KEYS);

/** Adds a message beyond all others of its thread. Until the server has given it a time, groups made for it have none. */
export function addMessage(tree: MessageTree, threadId: Id, message: TreeMessage, end: End) {
  const { id, senderId } = message;
  const time = isTemporaryId(id) ? 0 : message.time;
  /** The group's time follows its oldest message; a newer one only gives it when there was none. */
  const timeOf = (groupTime: number) => ((end === 'oldest' && time) || groupTime === 0 ? time : groupTime);

  /** The group at this end takes the message if that fits, or while it has no time of its own. Else a new one begins. */
  const enter = (groups: 'hasDate' | 'hasConversation', times: 'date' | 'conversation', parentKey: Key, fits: (start: number) => boolean) => {
    const outermost = endOf(tree[groups].get(parentKey), end);
    const start = tree[times].get(outermost ?? '') ?? 0;
    if (outermost && (start === 0 || fits(start))) {
      tree[times] = tree[times].set(outermost, timeOf(start));
      return outermost;
    }
    const key = generateUUID();
    tree[groups] = tree[groups].set(parentKey, addAt(tree[groups].get(parentKey), key, end));
    tree[times] = tree[times].set(key, time);
    return key;
  };

  const dateKey = enter('hasDate', 'date', threadId, (day) => isSameDay(day, message.time));
  const conversationKey = enter('hasConversation', 'conversation', dateKey, (start) => Math.abs(start - message.time) < CONVERSATION_GAP);
  let senderKey = endOf(tree.hasSender.get(conversationKey), end);
  const sender = tree.sender.get(senderKey ?? '');
  if (!senderKey || sender?.get('id') !== senderId) {
    senderKey = generateUUID();
    tree.hasSender = tree.hasSender.set(conversationKey, addAt(tree.hasSender.get(conversationKey), senderKey, end));
    tree.sender = tree.sender.set(senderKey, Map({ id: senderId, timestamp: time }) as unknown as SenderGroup);
  } else if (end === 'oldest' && time) tree.sender = tree.sender.set(senderKey, sender.set('timestamp', time));

  tree.message = tree.message.set(senderKey, addAt(tree.message.get(senderKey), id, end));
  tree.time = tree.time.set(id, message.time);
}

const newestFirst = (keys: Keys | undefined) => keys?.toArray().reverse() ?? [];

/** The thread's messages, newest first. */
export function* placesOf(tree: MessageTree, threadId: Id): Generator<Place> {
  for (const dateKey of newestFirst(tree.hasDate.get(threadId))) {
    for (const conversationKey of newestFirst(tree.hasConversation.get(dateKey))) {
      for (const senderKey of newestFirst(tree.hasSender.get(conversationKey))) {
        for (const id of newestFirst(tree.message.get(senderKey))) yield { id, senderKey, conversationKey, dateKey };
      }
    }
  }
}

/** The time that the loaded part of the thread begins at; nothing when it holds only what is unsent. */
export function oldestTime(tree: MessageTree, threadId: Id): number | undefined {
  const conversationKey = tree.hasConversation.get(tree.hasDate.get(threadId)?.first() ?? '')?.first();
  const ids = tree.message.get(tree.hasSender.get(conversationKey ?? '')?.first() ?? '');
  return tree.time.get(ids?.find((id) => !isTemporaryId(id)) ?? '');
}

/** Takes a key out of its group. A group that this leaves empty is none any more. */
function without(groups: Map<Key, Keys>, group: Key, key: Key) {
  const others = (groups.get(group) ?? NO_KEYS).delete(key);
  return others.isEmpty() ? groups.delete(group) : groups.set(group, others);
}

/** Takes a message out, and each group that it leaves empty. */
export function removeMessage(tree: MessageTree, threadId: Id, { id, senderKey, conversationKey, dateKey }: Place) {
  tree.time = tree.time.delete(id);
  tree.message = without(tree.message, senderKey, id);
  if (tree.message.has(senderKey)) return;
  tree.sender = tree.sender.delete(senderKey);
  joinAround(tree, conversationKey, senderKey);
  tree.hasSender = without(tree.hasSender, conversationKey, senderKey);
  if (tree.hasSender.has(conversationKey)) return;
  tree.conversation = tree.conversation.delete(conversationKey);
  tree.hasConversation = without(tree.hasConversation, dateKey, conversationKey);
  if (tree.hasConversation.has(dateKey)) return;
  tree.date = tree.date.delete(dateKey);
  tree.hasDate = without(tree.hasDate, threadId, dateKey);
}

/** What one sender wrote before and after an empty run becomes one run. The empty one must still be listed: it tells where. */
function joinAround(tree: MessageTree, conversationKey: Key, emptyKey: Key) {
  const runs = [...tree.hasSender.get(conversationKey) ?? []];
  const at = runs.indexOf(emptyKey);
  const [before, after] = [runs[at - 1], runs[at + 1]];
  if (!before || !after || tree.sender.get(before)?.get('id') !== tree.sender.get(after)?.get('id')) return;
  tree.message = tree.message.update(before, NO_KEYS, (own) => own.union(tree.message.get(after) ?? NO_KEYS)).delete(after);
  tree.sender = tree.sender.delete(after);
  tree.hasSender = without(tree.hasSender, conversationKey, after);
}

export function removeThread(tree: MessageTree, threadId: Id) {
  const dateKeys = tree.hasDate.get(threadId) ?? NO_KEYS;
  const conversationKeys = dateKeys.flatMap((key) => tree.hasConversation.get(key) ?? NO_KEYS);
  const senderKeys = conversationKeys.flatMap((key) => tree.hasSender.get(key) ?? NO_KEYS);
  tree.time = tree.time.deleteAll(senderKeys.flatMap((key) => tree.message.get(key) ?? NO_KEYS));
  tree.message = tree.message.deleteAll(senderKeys);
  tree.sender = tree.sender.deleteAll(senderKeys);
  tree.hasSender = tree.hasSender.deleteAll(conversationKeys);
  tree.conversation = tree.conversation.deleteAll(conversationKeys);
  tree.hasConversation = tree.hasConversation.deleteAll(dateKeys);
  tree.date = tree.date.deleteAll(dateKeys);
  tree.hasDate = tree.hasDate.delete(threadId);
}
