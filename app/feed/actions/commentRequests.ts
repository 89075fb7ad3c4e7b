import { MODIFY_STATE_BEFORE } from '../../base/ActionConstants';
import { objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id, NormalisedPayload, Resource } from '../../base/types';
import * as api from '../api';
import { hasCommentSelectors } from '../selectors';
import type { CommentPlace } from './commentDraft';
import type { OpenComments } from './comments';

type Headers = Record<string, string>;

export const COMMENT_ACTION = {
  GET_NEW: 'commentUiAction.getNewComment',
  CATCH_UP: 'commentUiAction.catchUp',
  POST: 'commentUiAction.post',
  POST_DISCUSSION: 'discussionUiAction.post',
  PUT: 'commentUiAction.put',
};

const pageOf = (parentId: Id, getType: GetListType | undefined, params: object, more?: ActionCondition) =>
  objectApi.getListUi({ ...params }, {
    parentId,
    getType,
    selector: hasCommentSelectors,
    api: api.commentsApi,
    mainStateKey: stateKeys.HasComment,
    ...more,
  });

const getList =
  (resource: Resource) =>
  (
    parentId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
    options?: ActionCondition,
  ) => {
    requireArguments('commentUiAction::getListComment', { parentId });
    return pageOf(parentId, getType, params, { searchKey, fetchIsFinished, api: resource, ...options });
  };

/** Tells the service where a comment hangs. A caller's own headers win. */
const placedIn = (place: object, headers: Headers) => ({ 'X-Header': JSON.stringify(place), ...headers });

/** Where a comment hangs that went out with these headers. */
export function placeOf(headers: Headers): CommentPlace {
  const { 'group-id': grandParentId, 'entry-id': parentId } = JSON.parse(headers['X-Header']!);
  return { grandParentId, parentId };
}

const partsOf = (payload: NormalisedPayload | undefined) => ({
  payload,
  HasComment: payload?.HasComment,
  Comment: payload?.Comment,
});

const post =
  (resource: Resource) =>
  (
    grandParentId: Id | undefined,
    parentId: Id,
    attachId: Id | undefined,
    offlineId: Id,
    payload: NormalisedPayload,
    headers: Headers = {},
    /** That of the action that asked for the comment. */
    condition?: ActionCondition,
  ) => {
    requireArguments('commentUiAction::post', { parentId, ...partsOf(payload) });
    return objectApi.postUi(payload, {
      parentId: attachId || parentId,
      grandParentId,
      offlineId,
      isOwnRecord: true,
      queue: attachId || parentId,
      header: placedIn({ 'group-id': grandParentId, 'entry-id': parentId }, headers),
      selector: hasCommentSelectors,
      api: resource,
      modifyStateType: MODIFY_STATE_BEFORE,
      actionKey: condition?.type === 'discussion' ? COMMENT_ACTION.POST_DISCUSSION : COMMENT_ACTION.POST,
      stateKey: stateKeys.Comment,
      mainStateKey: stateKeys.HasComment,
    });
  };

const remove = (resource: Resource) => (parentId: Id, id: Id, headers: Headers = {}) => {
  requireArguments('commentUiAction::remove', { parentId, id });
  return objectApi.removeUi(undefined, {
    id,
    header: placedIn({ 'entry-id': parentId }, headers),
    selector: hasCommentSelectors,
    api: resource,
    stateKey: stateKeys.Comment,
    isOwnRecord: true,
    parentStateKeys: [stateKeys.HasComment],
    childrenStateKeys: [stateKeys.HasAttachment],
  });
};

export const commentUiAction = {
  getOldComment: (parentId: Id, params: object = {}) => {
    requireArguments('commentUiAction::getOldComment', { parentId });
    return pageOf(parentId, 'OLDER', params, { actionKey: 'commentUiAction.getOldComment' });
  },
  /** With the key, page follows page until there is nothing newer. */
  getNewComment: (parentId: Id, params: object = {}, withKey = false) => {
    requireArguments('commentUiAction::getNewComment', { parentId });
    return pageOf(parentId, 'NEWER', params, { readsOn: withKey, actionKey: withKey ? COMMENT_ACTION.GET_NEW : '' });
  },
  /** Asks for what has been said since, even if that is being asked already. */
  catchUp: ({ parentId, header }: OpenComments, params: object) =>
    pageOf(parentId, 'NEWER', params, {
      api: header ? api.commentsApiHome : api.commentsApi,
      header,
      forceGet: true,
      readsOn: true,
      fetchRetry: 5,
      actionKey: COMMENT_ACTION.CATCH_UP,
    }),
  getListComment: getList(api.commentsApi),
  getListCommentHome: getList(api.commentsApiHome),
  /** The page around one comment. */
  getMidComment: (parentId: Id, commentId: Id, params: object = {}) => {
    requireArguments('commentUiAction::getMidComment', { parentId });
    return pageOf(parentId, 'MID', { ...params, 'comment-id': commentId }, { searchKey: parentId });
  },
  post: post(api.commentsApi),
  postHome: post(api.commentsApiHome),
  put: (grandParentId: Id, parentId: Id, id: Id, payload: NormalisedPayload) => {
    requireArguments('commentUiAction::put', { grandParentId, parentId, ...partsOf(payload) });
    return objectApi.putUi(payload, {
      id,
      header: placedIn({ 'group-id': grandParentId, 'entry-id': parentId }, {}),
      selector: hasCommentSelectors,
      api: api.commentApi,
      modifyStateType: MODIFY_STATE_BEFORE,
      actionKey: COMMENT_ACTION.PUT,
      stateKey: stateKeys.Comment,
      mainStateKey: stateKeys.HasComment,
    });
  },
  remove: remove(api.commentApi),
  removeHome: remove(api.commentApiHome),
};
