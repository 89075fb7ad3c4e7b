import { EdgeApi, ObjectApi, ObjectsApi } from '../../base/resources';

export const pinEntryApi = new ObjectsApi('pinEntry');
export const pinApi = new EdgeApi('pinEntry');

export const tagObjectsApi = new ObjectsApi('tags');
export const tagObjectApi = new ObjectApi({}, {}, 'tag');
export const tagEdgeApi = new EdgeApi('tags');

export const seenApi = new ObjectsApi('seens');

export const saveApi = new ObjectsApi('saves');
export const hasSaveApi = new EdgeApi('save');
