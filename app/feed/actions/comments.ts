import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { ActionCondition, Id } from '../../base/types';
import type { Comment, FetchStatus } from '../types';
import { commentDraft, type CommentDraft, type CommentPlace } from './commentDraft';

export const COMMENT = {
  REMOVE_LIST: 'COMMENT_REMOVE_LIST',
  ADD_LIST_HISTORY: 'COMMENT_ADD_LIST_HISTORY',
  UPDATE_MODE: 'COMMENT_UPDATE_MODE',
  ADD_MORE_BY_ENTRY: 'COMMENT_ADD_MORE_BY_ENTRY',
  HIDDEN_LIST: 'COMMENT_HIDDEN_LIST',
  PIN: 'COMMENT_PIN',
  HIDE: 'COMMENT_HIDE',
};

const ofComment = { objectType: 'comment' };

/** Change state. */
export const comment = {
  removeList: (parentIds: Id | Id[], commentIds: Iterable<Id>) =>
    createActionNoAppID(COMMENT.REMOVE_LIST, { parentIds, commentIds }),
  addListHistory: (comments: unknown) => createActionNoAppID(COMMENT.ADD_LIST_HISTORY, { comments }),
  updateMode: (id: Id, fetchStatus: FetchStatus) => createActionNoAppID(COMMENT.UPDATE_MODE, { id, fetchStatus }),
  /** `commentIds` holds a list for each parent. */
  addMoreByEntry: (commentIds: unknown, comments: unknown) =>
    createActionNoAppID(COMMENT.ADD_MORE_BY_ENTRY, { commentIds, comments }),
  updateHidden: (parentId: Id, value: unknown) => createActionNoAppID(COMMENT.HIDDEN_LIST, { parentId, value }),
  pin: (id: Id, isPin: boolean) => createActionNoAppID(COMMENT.PIN, { id, isPin }, {}, ofComment),
  hide: (parentId: Id, id: Id) => createActionNoAppID(COMMENT.HIDE, { parentId, id }, {}, ofComment),
};

export const COMMENT_UI = {
  ADD: 'COMMENT_ADD_UI',
  UPDATE: 'COMMENT_UPDATE_UI',
  HIDE: 'COMMENT_HIDE_UI',
  PIN: 'COMMENT_PIN_UI',
  RETRY_ADD: 'COMMENT_RETRY_ADD_UI',
  RETRY_UPDATE: 'COMMENT_RETRY_UPDATE_UI',
  SHOW: 'COMMENT_SHOW_UI',
  LEAVE: 'COMMENT_LEAVE_UI',
  // For other clients; nothing here listens.
  MQTT_SUBSCRIBE: 'COMMENT_MQTT_SUBSCRIBE_UI',
  REMOVE_LIST: 'COMMENT_REMOVE_LIST_UI',
};

export interface CommentEdit extends Omit<CommentPlace, 'header'> {
  id: Id;
  content: string;
  contentMd?: string;
  fVersion?: string;
  /** The `correctedTime` of the text that it began with. */
  seenTime?: number;
}

export type CommentRetry = CommentPlace & { objComment: Comment };

/** Comments that somebody reads. Each screen tells of its own. */
export type OpenComments = Pick<CommentPlace, 'parentId' | 'header'>;

/** What screens ask for. */
export const commentUi = {
  add: (written: Partial<CommentDraft> & Pick<CommentDraft, 'parentId'>, condition?: ActionCondition) =>
    createActionNoAppID(COMMENT_UI.ADD, commentDraft(written), {}, condition),
  /** Changes the text; what the comment answers and its files stay. */
  update: (edit: CommentEdit) => createActionNoAppID<CommentEdit>(COMMENT_UI.UPDATE, edit),
  hide: (parentId: Id, id: Id, href?: string) => createActionNoAppID(COMMENT_UI.HIDE, { parentId, id, href }, {}, ofComment),
  pin: (id: Id, isPin: boolean) => createActionNoAppID(COMMENT_UI.PIN, { id, isPin }, {}, ofComment),
  /** Sends a comment again that couldn't be sent, with its files. */
  retryAdd: (parentId: Id, objComment: Comment, place?: Omit<CommentPlace, 'parentId'>) =>
    createActionNoAppID<CommentRetry>(COMMENT_UI.RETRY_ADD, { ...place, parentId, objComment }),
  /** Sends an edit again. */
  retryUpdate: (parentId: Id, objComment: Comment, place?: Omit<CommentPlace, 'parentId'>) =>
    createActionNoAppID<CommentRetry>(COMMENT_UI.RETRY_UPDATE, { ...place, parentId, objComment }),
  show: (comments: OpenComments) => createActionNoAppID(COMMENT_UI.SHOW, comments),
  leave: (comments: OpenComments) => createActionNoAppID(COMMENT_UI.LEAVE, comments),
  // For other clients; nothing here listens.
  subScriber: (ids: Id[]) => createActionNoAppID(COMMENT_UI.MQTT_SUBSCRIBE, { ids }),
};

export const COMMENT_API = {
  PIN: createFetchTypes('COMMENT_PIN_API'),
  HIDE: createFetchTypes('COMMENT_HIDE_API'),
  // For other clients; nothing here listens.
  MQTT_SUBSCRIBE: createFetchTypes('COMMENT_MQTT_SUBSCRIBE_API'),
};

/** Results of the two requests that are not generic. */
export const commentApi = { pin: createApiFamily(COMMENT_API.PIN), hide: createApiFamily(COMMENT_API.HIDE) };
