import { startWatchers } from '../../base/keepAlive';
import { watchGetChatbotSuccess } from './chatbot';
import { watchAddIcon, watchAddMention, watchDeleteMessageTmp } from './composer';
import { watchMqttReconnectConnected, watchNewestEnd } from './completeLists';
import { watchCreateThreadSuccess, watchCreateThreadUi, watchSetStatusThreadTmp } from './createThread';
import { watchChangeStatusByMe, watchChangeStatusByOther } from './deliveryStatus';
import { watchFirstMessage } from './firstMessage';
import { watchAppOpened } from './firstThreads';
import { watchForwardMessage } from './forward';
import { watchInitStatusByStartAConversation } from './initialStatus';
import { watchLeaveGroup } from './leaveGroup';
import { watchClearMessageUi } from './leaveThread';
import { watchDeleteMessageSuccess, watchGetMessageListSuccess, watchGetThreadListFirstSuccessAfter } from './messagePages';
import { watchMqttMessage } from './notifications';
import { watchClosedConversation, watchRestoredSelection, watchShownConversation } from './onScreen';
import { watchRestoredConversations, watchRestoredMessages } from './ownMessages';
import { watchPhotoUploads } from './photoUploads';
import { watchClickQuote } from './quotedMessage';
import { watchGetNewerThreadListSuccessAfter, watchMessageDeleted, watchReceivedMessage } from './receive';
import { watchFocusSearchInput } from './searchInput';
import {
  watchKickMeOutGroup,
  watchRememberSelectedThread,
  watchRemoveNotificationOnSelect,
  watchSelectFirstThread,
} from './selection';
import { watchResendMessage, watchSendMessageUi } from './send';
import { watchSendingMessage } from './sending';
import { watchSendMessageFailure, watchSendMessageSuccess } from './sendResults';
import { watchGetThreadSuccessAfterForDoStartChat, watchStartAConversationUi } from './startChat';
import { watchCheckHeightThread, watchSearchUserServer } from './suggestions';
import { watchCreateThreadTmp } from './topUp';

/** Starts everything that the messenger does by itself. */
export const GetMessengerSaga = startWatchers(
  watchShownConversation,
  watchClosedConversation,
  watchRestoredSelection,
  watchAppOpened,

  watchReceivedMessage,
  watchMessageDeleted,
  watchMqttReconnectConnected,
  watchNewestEnd,
  watchGetNewerThreadListSuccessAfter,
  watchMqttMessage,

  watchChangeStatusByMe,
  watchChangeStatusByOther,
  watchInitStatusByStartAConversation,

  watchSendMessageUi,
  watchSendingMessage,
  watchResendMessage,
  watchPhotoUploads,
  watchFirstMessage,
  watchSendMessageSuccess,
  watchSendMessageFailure,
  watchForwardMessage,
  watchGetChatbotSuccess,

  watchGetMessageListSuccess,
  watchGetThreadListFirstSuccessAfter,
  watchDeleteMessageSuccess,
  watchClickQuote,
  watchClearMessageUi,
  watchRestoredConversations,
  watchRestoredMessages,

  watchStartAConversationUi,
  watchGetThreadSuccessAfterForDoStartChat,
  watchCreateThreadTmp,
  watchCreateThreadUi,
  watchCreateThreadSuccess,
  watchSetStatusThreadTmp,

  watchRemoveNotificationOnSelect,
  watchRememberSelectedThread,
  watchSelectFirstThread,
  watchLeaveGroup,
  watchKickMeOutGroup,
  watchCheckHeightThread,
  watchSearchUserServer,

  watchFocusSearchInput,
  watchAddIcon,
  watchAddMention,
  watchDeleteMessageTmp,
);
