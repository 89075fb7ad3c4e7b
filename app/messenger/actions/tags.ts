import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

/** The tag that all threads carry. */
export const ALL_TAB_TAG_ID = '-1';

/** The tabs above the thread list; `type` is the list's mode that a tab stands for. */
export const THREAD_TABS = [
  { id: '1', name: 'Tất cả', type: '', activeTag: true, visible: false },
  { id: '2', name: 'Nhóm', type: 'group', activeTag: false, visible: false },
  { id: '3', name: 'Phân cấp', type: 'department', activeTag: false, visible: false },
];

export const clickTagUi = (context: 'messengerApp' | 'mainApp', payload: { tagId: Id; threadSelectedId: Id }) =>
  createActionNoAppID('MESSENGER_THREAD_TAG_CLICK', { context, payload });
