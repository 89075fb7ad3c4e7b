import { ObjectApi, ObjectsApi } from '../../base/resources';

export const notifiesApi = new ObjectsApi('notifies');
export const notifyApi = new ObjectApi({}, {}, 'notify');
