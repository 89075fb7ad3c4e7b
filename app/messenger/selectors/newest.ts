import { isTemporaryId } from '../../base/edgeState';
import type { Id, RootState } from '../../base/types';
import { isFromPerson } from '../messageText';
import { placesOf, type MessageTree } from '../reducer/messageTree';
import type { Message } from '../types';
import { getStateMessage } from './messageList';
import { messagesSelector, threadMessageIdsSelector } from './messages';

/** The stored messages of a thread that the server has too, newest first. */
export function* newestMessages(state: RootState, threadId: Id): Generator<Message> {
  for (const id of newestIds(state, threadId)) {
    const message = isTemporaryId(id) ? undefined : messagesSelector.get(state, id);
    if (message?.get('data')) yield message;
  }
}

/** Messages arrive in any order; only the drawn conversation sorts them, and a thread list brings some that it lacks. */
function* newestIds(state: RootState, threadId: Id): Generator<Id> {
  const listed = threadMessageIdsSelector.getItemIds(state, threadId);
  const tree = getStateMessage(state);
  if (!tree.get('hasDate').has(threadId)) return yield* listed;
  const timeOf = (id: Id) => messagesSelector.getTimestamp(state, id) ?? 0;
  const first = listed.first();
  let brought = first && !tree.get('time').has(first) ? first : undefined;
  for (const { id } of placesOf(tree.toObject() as unknown as MessageTree, threadId)) {
    if (brought && timeOf(brought) > timeOf(id)) {
      yield brought;
      brought = undefined;
    }
    yield id;
  }
  if (brought) yield brought;
}

export function newestMessageUntil(state: RootState, threadId: Id, time: number): Message | undefined {
  for (const message of newestMessages(state, threadId)) {
    const data = message.get('data');
    if (isFromPerson(data) && data.get('createdDate') <= time) return message;
  }
  return undefined;
}
