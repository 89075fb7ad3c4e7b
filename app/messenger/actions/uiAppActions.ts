import { createActionNoAppID } from '../../base/actions';
import type { Id, PersistentMap } from '../../base/types';
import type { Message } from '../types';

/** A cursor or a marked range in a draft. */
export interface Selection {
  start: number;
  end: number;
}

/** The chosen conversation, and what is being written, quoted or recorded in each. */
export const UI = {
  UPDATE_THREAD_SELECTED: 'MESSENGER_THREAD_UPDATE_SELECTED',
  ADD_THREAD_MESSAGE_TMP: 'UPDATE_THREAD_MESSAGE_TMP',
  REMOVE_THREAD_MESSAGE_TMP: 'REMOVE_THREAD_MESSAGE_TMP',
  UPDATE_SELECTION: 'UPDATE_SELECTION',
  UPDATE_EMOTION_HISTORY: 'GET_EMOTION',
  UPDATE_AUDIO_SELECTED: 'UPDATE_AUDIO_SELECTED',
  UPDATE_HOLD_STATUS: 'UPDATE_HOLD_STATUS',
  UPDATE_AUDIO_PATH: 'UPDATE_AUDIO_PATH',
  UPDATE_PROGRESS: 'UPDATE_PROGRESS',
  UPDATE_COLOR_THREAD: 'UPDATE_COLOR_THREAD',
  ADD_REPLY_MESSAGE_THREAD: 'ADD_REPLY_MESSAGE_THREAD',
  REMOVE_REPLY_MESSAGE_THREAD: 'REMOVE_REPLY_MESSAGE_THREAD',
  ADD_BADGE_THREAD_UNREAD: 'ADD_BADGE_THREAD_UNREAD',
  ADD_THREAD_FORWARD_MESSAGE_SUCCESS: 'ADD_THREAD_FORWARD_SUCCESS',
  ADD_MESSENGE_ICON: 'ADD_MESSENGE_ICON_TMP',
  ADD_MESSENGER_MENTION: 'ADD_MESSENGE_MENTION_TMP',
  ON_PRESS_DELETE: 'ON_PRESS_DELETE',
};

export const ui = {
  updateThreadSelected: (threadId: Id | undefined) => createActionNoAppID(UI.UPDATE_THREAD_SELECTED, { threadId }),
  addThreadMessageTmp: (threadId: Id, content: string, attachments?: unknown, marks?: string) =>
    createActionNoAppID(UI.ADD_THREAD_MESSAGE_TMP, { threadId, content, attachments, marks }),
  removeThreadMessageTmp: (threadId: Id) => createActionNoAppID(UI.REMOVE_THREAD_MESSAGE_TMP, { threadId }),
  updateSelection: (threadId: Id, selection?: Selection) =>
    createActionNoAppID(UI.UPDATE_SELECTION, { threadId, selection }),
  updateEmotionHistory: (emotion: Iterable<string>) => createActionNoAppID(UI.UPDATE_EMOTION_HISTORY, { emotion }),
  updateAudioSelected: (audioSelected: Id | null) => createActionNoAppID(UI.UPDATE_AUDIO_SELECTED, { audioSelected }),
  updateHoldStatus: (holdStatus: boolean) => createActionNoAppID(UI.UPDATE_HOLD_STATUS, { holdStatus }),
  updateAudioPath: (audioPath: string | null) => createActionNoAppID(UI.UPDATE_AUDIO_PATH, { audioPath }),
  updateProgress: (progress: number) => createActionNoAppID(UI.UPDATE_PROGRESS, { progress }),
  updateColorThread: (threadId: Id, color: string) => createActionNoAppID(UI.UPDATE_COLOR_THREAD, { color, threadId }),
  addReplyMessageThread: (threadId: Id, message: Message | PersistentMap) =>
    createActionNoAppID(UI.ADD_REPLY_MESSAGE_THREAD, { threadId, message }),
  removeReplyMessageThread: (threadId: Id) => createActionNoAppID(UI.REMOVE_REPLY_MESSAGE_THREAD, { threadId }),
  addBadgeThreadUnRead: (threadId: Id) => createActionNoAppID(UI.ADD_BADGE_THREAD_UNREAD, { threadId }),
  addThreadForwardMessageSuccess: (threadId: Id) =>
    createActionNoAppID(UI.ADD_THREAD_FORWARD_MESSAGE_SUCCESS, { threadId }),
  addMessenageIcon: (threadId: Id, icon: string) => createActionNoAppID(UI.ADD_MESSENGE_ICON, { threadId, icon }),
  addMessengerMention: (threadId: Id, mention: string) =>
    createActionNoAppID(UI.ADD_MESSENGER_MENTION, { threadId, mention }),
  onPressDelete: (threadId: Id) => createActionNoAppID(UI.ON_PRESS_DELETE, { threadId }),
};
