import { MODIFY_STATE_BEFORE, MODIFY_STATE_ONLY } from '../../base/ActionConstants';
import { createActionNoAppID, edgeApi, objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { chatbotResource, messageResource, messagesResource } from '../api/messenger';
import { withQuoteMarkup } from '../quotes';
import { threadMessageIdsSelector } from '../selectors/messages';
import { ROUNDS } from '../tries';
import type { Message } from '../types';
import type { MessagePayload } from './payloads';

export const MESSAGE_UI = {
  SEND: 'MESSENGER_SEND_MESSAGE',
  RESEND: 'MESSENGER_RESEND_MESSAGE',
  FORWARD: 'MESSENGER_FORWARD_MESSAGE',
  CLEAR: 'MESSENGE_CLEAR',
  CLICK_QUOTE: 'MESSAGE_CLICK_QUOTE_UI',
};

export interface SendMessage {
  threadId: Id;
  content?: string;
  /** By id: entries that hold their file under `data`. */
  files?: unknown;
  /** The message that this one answers. */
  quote?: Message | '' | null;
  typeMessenger?: 'NORMAL_MSG_TYPE' | 'CHATBOT_MSG_TYPE';
  forwardMessage?: boolean;
  /** The files are still on the phone: they are shown at once, and sent when the file service has them. */
  sendAttachLocal?: boolean;
}

export interface ForwardMessages {
  /** A thread, or a user. */
  parentId: Id;
  /** The records themselves: state lets go of them when their conversation is left. */
  messages?: Iterable<Message>;
  /** Sent after the messages. */
  content?: string;
  /** Sent last; they are still on the phone. */
  files?: SendMessage['files'];
}

const MEDIA_TYPES = ['photo', 'file', 'link'];

export const messageUI = {
  sendMessage: (message: SendMessage) => createActionNoAppID(MESSAGE_UI.SEND, message),
  /** Sends a message again that the server refused, with its photos if they are still on the phone. */
  resendMessage: (threadId: Id, id: Id) => createActionNoAppID(MESSAGE_UI.RESEND, { threadId, id }),
  /** Also for somebody with whom there is no thread yet. */
  forwardMessages: (forward: ForwardMessages) => createActionNoAppID(MESSAGE_UI.FORWARD, forward),
  /** Lets go of what a left conversation has loaded. */
  clear: (threadId: Id) => createActionNoAppID(MESSAGE_UI.CLEAR, { threadId }),
  /** Loads the conversation back to a quoted message; `fetchIsFinished` hears when there is nothing more to load. */
  clickQuote: (threadId: Id, id: Id, fetchIsFinished?: () => void) =>
    createActionNoAppID(MESSAGE_UI.CLICK_QUOTE, { threadId, id }, undefined, { fetchIsFinished }),

  getList: (
    threadId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: Record<string, unknown> = {},
    extra?: ActionCondition,
  ) => {
    requireArguments('messageUi::getList', { threadId });
    if (params.type && !MEDIA_TYPES.includes(String(params.type))) {
      const allowed = MEDIA_TYPES.map((type) => `"${type}"`).join(', ');
      throw new Error(`fileActionUi::getList::params.type chi duoc phep co cac gia tri: null/undefined, ${allowed}`);
    }
    return objectApi.getListUi(params, {
      ...extra,
      parentId: threadId,
      selector: threadMessageIdsSelector,
      api: messagesResource,
      getType,
      searchKey,
      fetchIsFinished,
      mainStateKey: stateKeys.threadMessageIds,
      actionKey: 'messageUI.getList',
    });
  },

  /** Asks for the latest messages anew: a page on its way may be outdated. Nobody else would notice that the answer got lost. */
  getLatest: (threadId: Id, params?: { limit: number }): ReturnType<typeof objectApi.getListUi> =>
    messageUI.getList(threadId, 'FIRST', undefined, undefined, params, { forceGet: true, fetchRetry: 5 }),

  addMessage: (
    threadId: Id,
    threadMessageIds: MessagePayload['threadMessageIds'],
    messages: MessagePayload['messages'],
    stateOnly = false,
    extra?: ActionCondition,
  ) => {
    requireArguments('messageUi::addMessage', { threadMessageIds, messages });
    const payload = { threadMessageIds, messages: messages.map(withQuoteMarkup) };
    return objectApi.postUi(
      payload,
      {
        ...extra,
        parentId: threadId,
        selector: threadMessageIdsSelector,
        api: messagesResource,
        modifyStateType: stateOnly ? MODIFY_STATE_ONLY : MODIFY_STATE_BEFORE,
        fetchRetry: ROUNDS,
        queue: threadId,
        offlineId: messages.keySeq().first(),
        isOwnRecord: true,
        mainStateKey: stateKeys.threadMessageIds,
        actionKey: 'addMessage',
      },
    );
  },

  addMessageForChatbot: (threadId: Id, content: string, extra: ActionCondition = {}) =>
    objectApi.getUi(
      { content },
      {
        ...extra,
        id: threadId,
        // Each question wants its own answer, whatever state holds.
        selector: { get: () => undefined },
        api: chatbotResource,
        actionKey: 'getChatbot',
      },
    ),

  /** The three before the last name the groups that the message is drawn in. */
  removeMessage: (
    threadId: Id,
    messageId: Id,
    senderId?: Id,
    conversationId?: Id,
    dateId?: Id,
    fetchIsError?: ActionCondition['fetchIsError'],
  ) => {
    requireArguments('messageUi::removeMessage', { messageId, threadId });
    return edgeApi.removeUi(undefined, {
      parentId: threadId,
      id: messageId,
      selector: threadMessageIdsSelector,
      api: messageResource,
      stateKey: stateKeys.threadMessageIds,
      isOwnRecord: true,
      namesAt: messagesResource,
      senderId,
      conversationId,
      dateId,
      fetchIsError,
      actionKey: 'messageUi.removeMessage',
    });
  },
};
