import { EdgesApi, ObjectApi, ObjectsApi } from '../../base/resources';

export const userApi = new ObjectApi({}, {}, 'user');
export const userAvatarApi = new EdgesApi('avatar');
export const userCoverApi = new EdgesApi('cover');
export const userCoverObjectsApi = new ObjectsApi('cover');
export const subscribesApi = new ObjectsApi('subscribes');
export const unsubscribesApi = new ObjectsApi('unsubscribes');
