import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { Message } from '../types';
import { getCopyText } from './copyText';

const messages = bindSelectors(objectSelectors, [stateKeys.messages]);
const lists = bindSelectors(listSliceSelectors, [stateKeys.threadMessageIds]);

const get = messages.get as (state: RootState, messageId: Id | undefined) => Message | undefined;

export const messagesSelector = {
  ...messages,
  get,
  getTimestamp: (state: RootState, messageId: Id) => get(state, messageId)?.get('data').get('createdDate'),
  /** A text as it is copied, with its sender's name before it; any other message as it is. */
  getMessagesContent: (state: RootState, messageId: Id): string | Message | undefined => {
    const message = get(state, messageId);
    return message?.get('data').get('type') === 'text' ? getCopyText(state, message) : message;
  },
};

/** Whether files of the message are still on this phone: nobody else can reach them yet. */
export const hasLocalFiles = (message: Message) =>
  message.get('data').get('attachment')?.some((file) => file.get('isLocal') === true) ?? false;

/** The messages of each thread, the newest first; its photos and files have lists of their own. */
export const threadMessageIdsSelector = {
  ...lists,
  getLastMessageId: (state: RootState, threadId: Id) => lists.getItemIds(state, threadId).first(),
};

export const photoListKey = (threadId: Id) => `${threadId}_photo`;
export const fileListKey = (threadId: Id) => `${threadId}_file`;
