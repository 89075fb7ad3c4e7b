import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { Message, User } from '../types';
import { getContentCopyMessage, type NameField } from './profile';
import { usersSelector } from './users';

const messages = bindSelectors(objectSelectors, [stateKeys.messages]);
const lists = bindSelectors(listSliceSelectors, [stateKeys.threadMessageIds]);

const get = messages.get as (state: RootState, messageId: Id | undefined) => Message | undefined;

const copyText = memoizeLast((message: Message | undefined, sender: User | undefined, nameField: NameField) => {
  const data = message?.get('data');
  if (data?.get('type') !== 'text') return message;
  const name = sender?.get('data').get(nameField);
  const content = String(data.get('content'));
  return name ? `${name}: ${content}` : content;
});

export const messagesSelector = {
  ...messages,
  get,
  getTimestamp: (state: RootState, messageId: Id) => get(state, messageId)?.get('data').get('createdDate'),
  /** A text as it is copied, with its sender's name before it; any other message as it is. */
  getMessagesContent: (state: RootState, messageId: Id): string | Message | undefined => {
    const message = get(state, messageId);
    const sender = usersSelector.get(state, message?.get('data').get('senderId'));
    return copyText(message, sender, getContentCopyMessage(state));
  },
};

/** The messages of each thread, the newest first; its photos and files have lists of their own. */
export const threadMessageIdsSelector = {
  ...lists,
  getLastMessageId: (state: RootState, threadId: Id) => lists.getItemIds(state, threadId).first(),
};

export const photoListKey = (threadId: Id) => `${threadId}_photo`;
export const fileListKey = (threadId: Id) => `${threadId}_file`;
