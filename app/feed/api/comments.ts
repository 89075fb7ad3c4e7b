import { toMap } from '../../base/persistent';
import { ObjectApi, WrittenObjectsApi } from '../../base/resources';
import { stateKeys } from '../../base/stateKeys';
import type { ApiResult, Id } from '../../base/types';
import { settings } from '../../settings';
import { CorrectedObjectApi } from '../corrections/api';

const { homeNews } = settings.services;

export const commentsApi = new WrittenObjectsApi('comments');

/** A comment is only read with those around it. */
class CommentApi extends CorrectedObjectApi {
  protected override readStored(id: Id, body: unknown): Promise<ApiResult> {
    const parentId = toMap(toMap(body).get(stateKeys.HasComment)).keySeq().first()!;
    return commentsApi.getList(parentId, undefined, 'MID', { 'comment-id': id });
  }
}
export const commentApi = new CommentApi(stateKeys.Comment, 'comments');
export const commentsApiHome = new WrittenObjectsApi('comments', {}, homeNews);
export const commentApiHome = new ObjectApi({}, homeNews, 'comments');

/** Pinning and hiding send a comment's record to its bare id. */
export const commentRecordApi = new ObjectApi();
