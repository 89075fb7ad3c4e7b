import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

export const ATTACHMENT = {
  ADD: 'ATTACHMENT_ADD',
  ADD_LIST: 'ATTACHMENT_ADD_LIST',
  REMOVE: 'ATTACHMENT_REMOVE',
  UPDATE_ID: 'ATTACHMENT_UPDATE_ID',
  // For other clients; nothing here listens.
  UPDATE: 'ATTACHMENT_UPDATE',
  REMOVE_DATA_RELATED: 'ATTACHMENT_REMOVE_DATA_RELATED',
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
  // For other clients; nothing here listens.
  update: (href: string, content: string, author: Id, editComment: string) =>
    createActionNoAppID(ATTACHMENT.UPDATE, { href, content, author, editComment }),
};

export const ATTACHMENTS = { UPDATE: 'ATTACHMENTS_UPDATE' };
export const attachments = {
  update: (attachmentIds: unknown) => createActionNoAppID(ATTACHMENTS.UPDATE, { attachmentIds }),
};

export const ATTACHMENT_UI = {
  GET_LIST: 'ATTACHMENT_GET_LIST_UI',
  ADD: 'ATTACHMENT_ADD_UI',
  REMOVE: 'ATTACHMENT_REMOVE_UI',
  REMOVE_DATA_RELATED: 'ATTACHMENT_REMOVE_DATA_RELATED_UI',
  UPDATE: 'ATTACHMENT_UPDATE_UI',
};

/** For clients that manage files by themselves; here they come and go with what they are attached to. */
export const attachmentUi = {
  getList: (parentId: Id) => createActionNoAppID(ATTACHMENT_UI.GET_LIST, { parentId }),
  remove: (id: Id) => createActionNoAppID(ATTACHMENT_UI.REMOVE, { id }),
  removeDataRelated: (attachmentIds: Iterable<Id>) => createActionNoAppID(ATTACHMENT_UI.REMOVE_DATA_RELATED, { attachmentIds }),
  update: (href: string, content: string, author: Id, editComment: string) =>
    createActionNoAppID(ATTACHMENT_UI.UPDATE, { href, content, author, editComment }),
};

export const ATTACHMENT_API = {
  GET_LIST: createFetchTypes('ATTACHMENT_GET_LIST_API'),
  ADD: createFetchTypes('ATTACHMENT_ADD_API'),
  REMOVE: createFetchTypes('ATTACHMENT_REMOVE_API'),
  UPDATE: createFetchTypes('ATTACHMENT_UPDATE_API'),
};

export const attachmentApi = {
  getList: createApiFamily(ATTACHMENT_API.GET_LIST),
  removeSaga: {
    request: (id: Id) => createActionNoAppID(ATTACHMENT_API.REMOVE.REQUEST, { id }),
    success: (id: Id, response: unknown) => createActionNoAppID(ATTACHMENT_API.REMOVE.SUCCESS, { id, response }),
    failure: (id: Id, error: unknown) => createActionNoAppID(ATTACHMENT_API.REMOVE.FAILURE, { id, error }),
  },
};
