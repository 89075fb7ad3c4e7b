import type { Map } from 'immutable';
import { toPersistent } from '../../base/persistent';
import type { Id, PersistentMap } from '../../base/types';
import { directThreadId } from '../ids';
import type { Message, Messages, ThreadKind } from '../types';

/** A message as it is written into state and posted. */
export interface MessagePayload extends Record<string, unknown> {
  threadMessageIds: Map<Id, PersistentMap>;
  messages: Messages;
}

/** A thread with all that belongs to it. */
export interface ThreadPayload extends MessagePayload {
  userThreadIds: Map<Id, PersistentMap>;
  threadUserIds: Map<Id, PersistentMap>;
  threads: Map<Id, PersistentMap>;
}

const membersOf = (itemIds: Iterable<Id>) => ({ total: 2, itemIds: [...itemIds] });

const threadOf = (id: Id, name: string, type: ThreadKind, temporary: boolean) => ({
  temporary,
  data: { id, offlineId: id, name, type },
});

const listOf = (...itemIds: Id[]) => ({ total: 0, index: 0, itemIds });

export function newThreadPayload(
  meId: Id,
  threadId: Id,
  name: string,
  type: ThreadKind,
  memberIds: Iterable<Id>,
  temporary: boolean,
  messageId?: Id,
  message?: Message,
): ThreadPayload {
  const hasMessage = messageId !== undefined && message !== undefined;
  return toPersistent({
    userThreadIds: { [meId]: { itemIds: [threadId] } },
    threadUserIds: { [threadId]: membersOf(memberIds) },
    threads: { [threadId]: threadOf(threadId, name, type, temporary) },
    threadMessageIds: { [threadId]: hasMessage ? listOf(messageId) : listOf() },
    messages: hasMessage ? { [messageId]: message } : {},
  }) as ThreadPayload;
}

/** One direct thread with each user. */
export function newDirectThreadsPayload(
  meId: Id,
  userIds: Iterable<Id>,
  names: Iterable<string | undefined>,
  type: ThreadKind,
  temporary: boolean,
): ThreadPayload {
  const users = [...userIds];
  const nameList = [...names];
  const perThread = (entry: (threadId: Id, userId: Id, index: number) => unknown) =>
    Object.fromEntries(users.map((userId, index) => [directThreadId(userId), entry(directThreadId(userId), userId, index)]));
  return toPersistent({
    userThreadIds: { [meId]: { itemIds: users.map(directThreadId) } },
    threadUserIds: perThread((_, userId) => membersOf([meId, userId])),
    threads: perThread((threadId, _, index) => threadOf(threadId, nameList[index] ?? '', type, temporary)),
    threadMessageIds: perThread(() => listOf()),
    messages: {},
  }) as ThreadPayload;
}

export function messagePayload(threadId: Id, messageId: Id, message?: Message): MessagePayload {
  return toPersistent({
    threadMessageIds: { [threadId]: { itemIds: message ? [messageId] : [] } },
    messages: message ? { [messageId]: message } : {},
  }) as MessagePayload;
}
