import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';
import type { Ids, Messages } from '../types';

export const MESSAGE_LIST_STATE = {
  UPDATE: 'UPDATE_NEW_STATE_MESSAGE',
  DELETE_MESSAGE: 'DELETE_MESSAGE_NEW_STATE_MESSAGE',
  DELETE_THREAD: 'DELETE_THREAD_NEW_STATE_MESSAGE',
};

export interface PlaceMessages {
  threadId: Id;
  messageIds: Ids;
  messages: Messages;
  /** The ids join at the older end, newest first. */
  isOld?: boolean;
  /** The ids take the places that their offline ids hold. */
  isSentSuccess?: boolean;
  oldCreatedDate?: number;
  /** The ids come oldest first. */
  isNewer?: boolean;
}

/** The keys of the groups that hold a message; `senderId` is a group's too. */
export interface PlacedMessage {
  threadId: Id;
  senderId: Id;
  messageId: Id;
  conversationId: Id;
  dateId: Id;
}

export const messageListState = {
  updateState: (
    threadId: Id,
    messageIds: Ids,
    messages: Messages,
    isOld?: boolean,
    isSentSuccess = false,
    oldCreatedDate?: number,
    isNewer?: boolean,
  ) =>
    createActionNoAppID<PlaceMessages>(MESSAGE_LIST_STATE.UPDATE, {
      threadId,
      messageIds,
      messages,
      isOld,
      isSentSuccess,
      oldCreatedDate,
      isNewer,
    }),
  deleteMessage: (threadId: Id, senderId: Id, messageId: Id, conversationId: Id, dateId: Id) =>
    createActionNoAppID<PlacedMessage>(MESSAGE_LIST_STATE.DELETE_MESSAGE, {
      threadId,
      senderId,
      messageId,
      conversationId,
      dateId,
    }),
  deleteThreadMessage: (threadId: Id) => createActionNoAppID(MESSAGE_LIST_STATE.DELETE_THREAD, { threadId }),
};
