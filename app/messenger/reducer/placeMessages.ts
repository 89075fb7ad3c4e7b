import { OrderedSet, isMap } from 'immutable';
import { isTemporaryId } from '../../base/edgeState';
import { isTime } from '../../base/timeLabels';
import type { Id } from '../../base/types';
import type { PlaceMessages } from '../actions/messageListState';
import type { Message } from '../types';
import {
  addMessage,
  isSameDay,
  oldestTime,
  placesOf,
  removeMessage,
  type MessageTree,
  type Place,
  type TreeMessage,
} from './messageTree';

interface Incoming extends TreeMessage {
  offlineId?: Id;
}

/** Puts each message where its time belongs, once, whichever way it comes and however often. */
export function placeMessages(tree: MessageTree, request: PlaceMessages) {
  const { threadId, messageIds, messages, isOld, isSentSuccess } = request;
  if (!tree.hasDate.has(threadId)) tree.hasDate = tree.hasDate.set(threadId, OrderedSet());
  const fresh: TreeMessage[] = [];
  // Lists run from the newest message to the oldest.
  for (const id of [...messageIds].reverse()) {
    const message = readMessage(messages.get(id));
    if (!message) continue;
    const { offlineId } = message;
    if (isTemporaryId(message.id)) addPending(tree, threadId, message);
    else if (offlineId && offlineId !== message.id && tree.time.has(offlineId)) confirm(tree, threadId, offlineId, message);
    else if (!isSentSuccess && !tree.time.has(message.id)) fresh.push(message);
  }
  fresh.sort(byTime);

  const oldest = oldestTime(tree, threadId);
  if (isOld) {
    const start = oldest ?? Infinity;
    insert(tree, threadId, fresh.filter(({ time }) => time > start));
    for (const message of fresh.filter(({ time }) => time <= start).reverse()) addMessage(tree, threadId, message, 'oldest');
  } else {
    // What is older than all that is drawn waits for its page: others between them may be missing.
    insert(tree, threadId, fresh.filter(({ time }) => time >= (oldest ?? -Infinity)));
  }
}

const byTime = (one: TreeMessage, other: TreeMessage) => one.time - other.time;

function readMessage(message: Message | undefined): Incoming | undefined {
  const data = message?.get('data');
  if (!isMap(data)) return undefined;
  const { id, offlineId, senderId, createdDate } = data.toObject() as Record<string, unknown>;
  if (typeof id !== 'string' || !Number.isFinite(createdDate) || !isTime(createdDate)) return undefined;
  return { id, offlineId: offlineId as Id, senderId: senderId as Id, time: createdDate as number };
}

/** Later messages make room: they leave, and follow again. */
function insert(tree: MessageTree, threadId: Id, messages: TreeMessage[]) {
  const [earliest] = messages;
  if (!earliest) return;
  const later: TreeMessage[] = [];
  for (const place of placesOf(tree, threadId)) {
    const time = tree.time.get(place.id) ?? 0;
    // Until the server answers, a time is only this client's guess.
    if (time <= earliest.time && !isTemporaryId(place.id)) break;
    later.push({ id: place.id, senderId: tree.sender.get(place.senderKey)?.get('id') ?? '', time });
    removeMessage(tree, threadId, place);
  }
  const all = later.length > 0 ? [...later.reverse(), ...messages].sort(byTime) : messages;
  for (const message of all) addMessage(tree, threadId, message, 'newest');
}

/** What is unsent goes last, whatever this client's clock says. */
function addPending(tree: MessageTree, threadId: Id, message: TreeMessage) {
  if (tree.time.has(message.id)) remove(tree, threadId, message.id);
  const newest = placesOf(tree, threadId).next().value as Place | undefined;
  const time = Math.max(message.time, tree.time.get(newest?.id ?? '') ?? 0);
  addMessage(tree, threadId, { ...message, time }, 'newest');
}

export function remove(tree: MessageTree, threadId: Id, id: Id) {
  for (const place of placesOf(tree, threadId)) {
    if (place.id === id) return removeMessage(tree, threadId, place);
  }
}

/** The server's id takes the offline one's place, unless the server's time puts the message elsewhere. */
function confirm(tree: MessageTree, threadId: Id, offlineId: Id, message: TreeMessage) {
  if (tree.time.has(message.id)) return remove(tree, threadId, offlineId);
  const { place, newer = Infinity, older = 0, waiting } = findWithNeighbours(tree, threadId, offlineId);
  if (!place) return;
  // What was written after it also reaches the server after it.
  for (const { id } of waiting) tree.time = tree.time.update(id, 0, (time) => Math.max(time, message.time));
  const day = tree.date.get(place.dateKey) || message.time;
  if (newer < message.time || older > message.time || !isSameDay(day, message.time)) {
    const followers = waiting.map(({ id }) => ({ id, senderId: message.senderId, time: tree.time.get(id) ?? 0 }));
    for (const each of [place, ...waiting]) remove(tree, threadId, each.id);
    insert(tree, threadId, [message, ...followers]);
    return;
  }
  tree.date = tree.date.set(place.dateKey, day);
  tree.conversation = tree.conversation.update(place.conversationKey, 0, (start) => start || message.time);
  tree.message = tree.message.update(place.senderKey, OrderedSet(), (ids) =>
    ids.map((id) => (id === offlineId ? message.id : id)),
  );
  tree.time = tree.time.delete(offlineId).set(message.id, message.time);
}

/** A message's place, with the times of the next messages around it that the server has, and what waits behind it. */
function findWithNeighbours(tree: MessageTree, threadId: Id, id: Id) {
  let place: Place | undefined;
  let newer: number | undefined;
  const waiting: Place[] = [];
  for (const each of placesOf(tree, threadId)) {
    if (each.id === id) place = each;
    else if (!isTemporaryId(each.id)) {
      const time = tree.time.get(each.id);
      if (place) return { place, newer, older: time, waiting };
      newer = time;
    } else if (!place) waiting.unshift(each);
  }
  return { place, newer, waiting };
}
