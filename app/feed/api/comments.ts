import { ObjectApi, WrittenObjectsApi } from '../../base/resources';
import type { ApiResult, Id } from '../../base/types';
import { settings } from '../../settings';

const { homeNews } = settings.services;

/** In milliseconds: what gets no answer for so long holds up nothing. */
const PATIENCE = 5000;

/** What somebody writes quickly under one entry arrives in the order in which it was written. */
class CommentsApi extends WrittenObjectsApi {
  private readonly latest = new Map<Id, Promise<unknown>>();

  override async post(parentId: Id, body: object, headers?: Record<string, string>): Promise<ApiResult> {
    const before = this.latest.get(parentId);
    const send = () => super.post(parentId, body, headers);
    const sending = before ? Promise.race([before, new Promise((resolve) => setTimeout(resolve, PATIENCE))]).then(send) : send();
    this.latest.set(parentId, sending);
    try {
      return await sending;
    } finally {
      if (this.latest.get(parentId) === sending) this.latest.delete(parentId);
    }
  }
}

export const commentsApi = new CommentsApi('comments');
export const commentApi = new ObjectApi({}, {}, 'comments');
export const commentsApiHome = new WrittenObjectsApi('comments', {}, homeNews);
export const commentApiHome = new ObjectApi({}, homeNews, 'comments');

/** Pinning and hiding send a comment's record to its bare id. */
export const commentRecordApi = new ObjectApi();
