import { Map, OrderedSet } from 'immutable';
import type { Id, Persistent, RootState } from '../../base/types';
import type { StatusType } from '../actions/messageStatus';

export type MessageStatusEntry = Persistent<{ type: StatusType; userIds: OrderedSet<Id>; createdDate: number }>;
export type ThreadStatuses = Map<Id, MessageStatusEntry>;
export type MessageStatuses = Map<Id, ThreadStatuses>;

const PATH = ['messengerApp', 'stateMessageStatus'];
const NO_READERS = OrderedSet<Id>();

export const getStateStatusMessage = (state: RootState) => state.getIn(PATH, Map()) as MessageStatuses;

export const getStatusMessageByThreadId = (state: RootState, threadId: Id) =>
  state.getIn([...PATH, threadId]) as ThreadStatuses | undefined;

export const getStatusMessage = (state: RootState, threadId: Id, messageId: Id) =>
  state.getIn([...PATH, threadId, messageId]) as MessageStatusEntry | undefined;

/** The members whose picture stands at some message of the thread. */
export function getUserBySeenStatus(state: RootState, threadId: Id): OrderedSet<Id> {
  const entries = getStatusMessageByThreadId(state, threadId);
  return entries?.reduce((readers, entry) => readers.union(entry.get('userIds')), NO_READERS) ?? NO_READERS;
}
