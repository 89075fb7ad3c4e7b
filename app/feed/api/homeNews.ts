import { ObjectsApi } from '../../base/resources';
import { settings } from '../../settings';

export const getListEntryApi = new ObjectsApi('homeEntries', {}, settings.services.homeNews);
export const getListCategoryApi = new ObjectsApi('homeCategories', {}, settings.services.homeNews);
