import { OrderedSet } from 'immutable';
import { createActionNoAppID } from '../../base/actions';
import type { Id, PersistentMap } from '../../base/types';

/** In the order in which a message goes through them. */
export const STATUS_TYPES = ['sending', 'server', 'received', 'seen'] as const;
export type StatusType = (typeof STATUS_TYPES)[number];

export interface MessageStatusPayload {
  threadId: Id;
  message: PersistentMap;
  type: StatusType;
  /** Who has seen it. */
  userIds: OrderedSet<Id>;
  meId: Id;
}

export const MESSAGE_STATUS = { ADD: 'ADD_MESSAGE_STATUS', REMOVE: 'REMOVE_MESSAGE_STATUS' };

export const messageStatus = {
  addMessageStatus: (
    threadId: Id,
    message: PersistentMap,
    type: StatusType,
    userIds: OrderedSet<Id> | undefined,
    meId: Id,
  ) =>
    createActionNoAppID<MessageStatusPayload>(MESSAGE_STATUS.ADD, {
      threadId,
      message,
      type,
      userIds: userIds ?? OrderedSet(),
      meId,
    }),
  removeMessageStatus: (threadId: Id, messageId: Id) =>
    createActionNoAppID(MESSAGE_STATUS.REMOVE, { threadId, messageId }),
};
