import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

export const ATTACHMENT = {
  ADD: 'ATTACHMENT_ADD',
  ADD_LIST: 'ATTACHMENT_ADD_LIST',
  REMOVE: 'ATTACHMENT_REMOVE',
  UPDATE_ID: 'ATTACHMENT_UPDATE_ID',
};

export const attachment = {
  /** `attachmentIds` holds the ids of this one parent, in `itemIds`. */
  add: (parentId: Id, attachmentIds: unknown, attachments: unknown) =>
    createActionNoAppID(ATTACHMENT.ADD, { parentId, attachmentIds, attachments }),
  /** `attachmentIds` holds a list for each parent. */
  addList: (original: unknown, attachmentIds: unknown, attachments: unknown) => ({
    ...createActionNoAppID(ATTACHMENT.ADD_LIST, { attachmentIds, attachments }),
    original,
  }),
  remove: (original: { parentId: Id; id: Id }) => ({ ...createActionNoAppID(ATTACHMENT.REMOVE), original }),
  updateId: (oldId: Id, newId: Id) => createActionNoAppID(ATTACHMENT.UPDATE_ID, { oldId, newId }),
};

export const ATTACHMENTS = { UPDATE: 'ATTACHMENTS_UPDATE' };
export const attachments = {
  update: (attachmentIds: unknown) => createActionNoAppID(ATTACHMENTS.UPDATE, { attachmentIds }),
};

export const DOCUMENT_UI = { UPDATE_AFTER_MOVE: 'DOCUMENT_UPDATE_AFTER_MOVE_UI' };
export const documentUi = {
  /** `data` is the answer that lists the document in its new folder. */
  updateAfterMove: (parentId: Id, data: unknown, parentIdOld: Id, id: Id) =>
    createActionNoAppID(DOCUMENT_UI.UPDATE_AFTER_MOVE, { parentId, data, parentIdOld, id }),
};
