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

  let dateKey = endOf(tree.hasDate.get(threadId), end);
  const day = tree.date.get(dateKey ?? '') ?? 0;
  if (!dateKey || (day > 0 && !isSameDay(day, message.time))) {
    dateKey = generateUUID();
    tree.hasDate = tree.hasDate.set(threadId, addAt(tree.hasDate.get(threadId), dateKey, end));
    tree.date = tree.date.set(dateKey, time);
  } else tree.date = tree.date.set(dateKey, timeOf(day));

  let conversationKey = endOf(tree.hasConversation.get(dateKey), end);
  const start = tree.conversation.get(conversationKey ?? '') ?? 0;
  if (!conversationKey || (start > 0 && Math.abs(start - message.time) >= CONVERSATION_GAP)) {
    conversationKey = generateUUID();
    tree.hasConversation = tree.hasConversation.set(dateKey, addAt(tree.hasConversation.get(dateKey), conversationKey, end));
    tree.conversation = tree.conversation.set(conversationKey, time);
  } else tree.conversation = tree.conversation.set(conversationKey, timeOf(start));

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

/** Takes a message out, and each group that it leaves empty. What one sender wrote before and after such a run is one run. */
export function removeMessage(tree: MessageTree, threadId: Id, { id, senderKey, conversationKey, dateKey }: Place) {
  tree.time = tree.time.delete(id);
  const ids = (tree.message.get(senderKey) ?? NO_KEYS).delete(id);
  tree.message = ids.isEmpty() ? tree.message.delete(senderKey) : tree.message.set(senderKey, ids);
  if (!ids.isEmpty()) return;
  tree.sender = tree.sender.delete(senderKey);

  const runs = [...tree.hasSender.get(conversationKey) ?? []];
  const at = runs.indexOf(senderKey);
  const [before = '', after = ''] = [runs[at - 1], runs[at + 1]];
  let senders = OrderedSet(runs).delete(senderKey);
  if (before && after && tree.sender.get(before)?.get('id') === tree.sender.get(after)?.get('id')) {
    tree.message = tree.message.update(before, NO_KEYS, (own) => own.union(tree.message.get(after) ?? NO_KEYS)).delete(after);
    tree.sender = tree.sender.delete(after);
    senders = senders.delete(after);
  }
  tree.hasSender = senders.isEmpty() ? tree.hasSender.delete(conversationKey) : tree.hasSender.set(conversationKey, senders);
  if (!senders.isEmpty()) return;
  tree.conversation = tree.conversation.delete(conversationKey);

  const conversations = (tree.hasConversation.get(dateKey) ?? NO_KEYS).delete(conversationKey);
  tree.hasConversation = conversations.isEmpty()
    ? tree.hasConversation.delete(dateKey)
    : tree.hasConversation.set(dateKey, conversations);
  if (!conversations.isEmpty()) return;
  tree.date = tree.date.delete(dateKey);

  const dates = (tree.hasDate.get(threadId) ?? NO_KEYS).delete(dateKey);
  tree.hasDate = dates.isEmpty() ? tree.hasDate.delete(threadId) : tree.hasDate.set(threadId, dates);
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
