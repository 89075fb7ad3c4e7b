import { ObjectApi, ObjectsApi } from '../../base/resources';

export const collectionsApi = new ObjectsApi('collections');
export const collectionApi = new ObjectApi({}, {}, 'collection');
export const collectionConfigApi = new ObjectApi({}, {}, 'collection_config');
