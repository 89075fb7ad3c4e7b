import { createActionNoAppID } from '../../base/actions';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import type { Messages } from '../types';

export const USER_THREAD = {
  MOVE_TO_TOP: 'MESSENGER_USER_THREAD_MOVE_TO_TOP',
  INCREASE_UNREAD_MESSAGE: 'MESSENGER_USER_THREAD_INCREASE_UNREAD_MESSAGE',
  RESET_UNREAD_MESSAGE: 'MESSENGER_USER_THREAD_RESET_UNREAD_MESSAGE',
  DELETE: 'MESSENGER_USER_THREAD_DELETE',
};

const userThreadAction = (type: string) => (threadId: Id, meId: Id) =>
  createActionNoAppID(type, { threadId, meId }, {}, { stateKey: stateKeys.userThreadIds });

/** Change a thread's place in the user's list. */
export const userThread = {
  moveToFirst: userThreadAction(USER_THREAD.MOVE_TO_TOP),
  increaseUnread: userThreadAction(USER_THREAD.INCREASE_UNREAD_MESSAGE),
  resetUnread: (threadId: Id, meId: Id, unread = 0) =>
    createActionNoAppID(USER_THREAD.RESET_UNREAD_MESSAGE, { threadId, meId, unread }, {}, { stateKey: stateKeys.userThreadIds }),
  deleteUserThread: userThreadAction(USER_THREAD.DELETE),
};

export const THREAD = {
  DELETE: 'MESSENGER_THREAD_DELETE',
  ADD: 'MESSENGER_THREAD_ADD',
};

export const thread = {
  addThread: (threadId: Id, record: PersistentMap | object) =>
    createActionNoAppID(THREAD.ADD, { threadId, thread: record }, {}, { stateKey: stateKeys.threads }),
  deleteThread: (threadId: Id) => createActionNoAppID(THREAD.DELETE, { threadId }, {}, { stateKey: stateKeys.threads }),
};

export const THREAD_MESSAGE = {
  CLEAR: 'MESSENGER_THREAD_MESSAGE_CLEAR',
  ADD_GROUP_DISCUSSION: 'MESSENGER_THREAD_MESSAGE_ADD_GROUP_DISCUSSION',
};

/** Empties the list of a thread's messages. */
export const clearThreadMessages = (threadId: Id) =>
  createActionNoAppID(THREAD_MESSAGE.CLEAR, { threadId }, {}, { stateKey: stateKeys.threadMessageIds });

export const MESSAGE = {
  UPDATE_STATE: 'MESSAGE_UPDATE_STATE',
  UPDATE_AFTER_QUOTE: 'MESSAGE_UPDATE_AFTER_QUOTE',
  ADD_GROUP_DISCUSSION: 'MESSAGE_ADD_GROUP_DISCUSSION',
};

export const message = {
  /** Whether the server has the message; nothing while that is open. */
  updateMode: (id: Id, fetchStatus?: boolean) => createActionNoAppID(MESSAGE.UPDATE_STATE, { id, fetchStatus }),
  /** Changes those fields alone that the records hold. */
  updateMessageAfterQuote: (messages: Messages | PersistentMap | object) =>
    createActionNoAppID(MESSAGE.UPDATE_AFTER_QUOTE, { messages }),
  addGroupDiscussionMessages: (messages: Messages | PersistentMap | object) =>
    createActionNoAppID(MESSAGE.ADD_GROUP_DISCUSSION, { messages }),
};
