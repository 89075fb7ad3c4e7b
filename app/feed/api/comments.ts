import { ObjectApi, WrittenObjectsApi } from '../../base/resources';
import { settings } from '../../settings';

const { homeNews } = settings.services;

export const commentsApi = new WrittenObjectsApi('comments');
export const commentApi = new ObjectApi({}, {}, 'comments');
export const commentsApiHome = new WrittenObjectsApi('comments', {}, homeNews);
export const commentApiHome = new ObjectApi({}, homeNews, 'comments');

/** Pinning and hiding send a comment's record to its bare id. */
export const commentRecordApi = new ObjectApi();
