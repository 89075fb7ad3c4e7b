import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

export type ListTab = 'all' | 'group' | 'department';

/** The list of conversations: its search, tabs and switches, and which of them are muted on this phone. */
export const UI = {
  UPDATE_SEARCH_KEY: 'UPDATE_SEARCH_KEY',
  UPDATE_TAG_SELECTED: 'UPDATE_TAG_SELECTED',
  UPDATE_STATUS_PRESS: 'UPDATE_STATUS_PRESS',
  UPDATE_STATUS_THREAD_TMP: 'UPDATE_STATUS_THREAD_TMP',
  UPDATE_FILES_TMP: 'UPDATE_FILES_TMP',
  UPDATE_NUMBER_USER: 'UPDATE_NUMBER_USER_FOR_THREAD',
  UPDATE_SELECTED_TAB: 'UPDATE_SELECTED_TAB',
  UPDATE_BACK_KEYBOARD_EXTEND: 'UPDATE_STATUS_BACK_KEYBOARD_EXTEND',
  UPDATE_LIST_NOTIFYCATION: 'UPDATE_LIST_NOTIFYCATION',
  REMOVE_ITEM_LIST_NOTIFYCATION: 'REMOVE_ITEM_LIST_NOTIFYCATION',
  CHECK_HEIGHT_THREAD: 'CHECK_HEIGHT_THREAD',
  // For other clients; nothing here listens.
  UPDATE_CURRENT_TAB: 'UPDATE_CURRENT_MESSENGER_TAB',
};

export const ui = {
  updateSearchKey: (searchKey: string) => createActionNoAppID(UI.UPDATE_SEARCH_KEY, { searchKey }),
  updateTagSelected: (tagId: Id) => createActionNoAppID(UI.UPDATE_TAG_SELECTED, { tagId }),
  updateStatusPress: (status: boolean) => createActionNoAppID(UI.UPDATE_STATUS_PRESS, { status }),
  updateStatusThreadTmp: (status: boolean) => createActionNoAppID(UI.UPDATE_STATUS_THREAD_TMP, { status }),
  updateFilesTmp: (threadId: Id, files: unknown) => createActionNoAppID(UI.UPDATE_FILES_TMP, { threadId, files }),
  updateNumberUser: (number: number) => createActionNoAppID(UI.UPDATE_NUMBER_USER, { number }),
  updateThreadIdSelectedTab: (threadId: Id, tab: ListTab) =>
    createActionNoAppID(UI.UPDATE_SELECTED_TAB, { threadId, tab }),
  updateBackKeyboardExtend: (value: boolean) => createActionNoAppID(UI.UPDATE_BACK_KEYBOARD_EXTEND, { value }),
  updateListNotifyCation: (threadId: Id, timestamp: number) =>
    createActionNoAppID(UI.UPDATE_LIST_NOTIFYCATION, { threadId, timestamp }),
  removeItemListNotifyCation: (threadId: Id) => createActionNoAppID(UI.REMOVE_ITEM_LIST_NOTIFYCATION, threadId),
  checkHeightThread: () => createActionNoAppID(UI.CHECK_HEIGHT_THREAD),
};
