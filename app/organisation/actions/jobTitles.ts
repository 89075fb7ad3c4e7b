import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

export const JOBTITLE = {
  UPDATE_LEVEL: 'JOBTITLE_UPDATE_LEVEL',
  // For other clients; nothing here listens.
  ADD_LIST: 'JOBTITLE_ADD_LIST',
  ADD: 'JOBTITLE_ADD',
  UPDATE: 'JOBTITLE_UPDATE',
  DELETE: 'JOBTITLE_DELETE',
};
export const jobTitle = {
  /** Ranks the job titles anew, the highest first. */
  updateLevel: (companyId: Id, jobTitleIds: Id[]) => createActionNoAppID(JOBTITLE.UPDATE_LEVEL, { companyId, jobTitleIds }),
  // For other clients; nothing here listens.
  addList: (companyJobTitle: unknown, jobTitles: unknown) =>
    createActionNoAppID(JOBTITLE.ADD_LIST, { companyJobTitle, jobTitles }),
  add: (objJobTitle: unknown) => createActionNoAppID(JOBTITLE.ADD, { objJobTitle }),
  update: (jobTitleId: Id, objJobTitle: unknown) => createActionNoAppID(JOBTITLE.UPDATE, { jobTitleId, objJobTitle }),
  delete: (jobTitleId: Id) => createActionNoAppID(JOBTITLE.DELETE, { jobTitleId }),
};

/** For other clients; nothing here listens. */
export const JOBTITLE_UI = {
  GET_LIST: 'JOBTITLE_GET_LIST_UI',
  ADD: 'JOBTITLE_ADD_UI',
  UPDATE: 'JOBTITLE_UPDATE_UI',
  DELETE: 'JOBTITLE_DELETE_UI',
  UPDATE_LEVEL: 'JOBTITLE_UPDATE_LEVEL_UI',
};
export const jobTitleUi = {
  getList: (companyId: Id) => createActionNoAppID(JOBTITLE_UI.GET_LIST, { companyId }),
  add: (companyId: Id, objJobTitle: unknown) => createActionNoAppID(JOBTITLE_UI.ADD, { companyId, objJobTitle }),
  update: (companyId: Id, objJobTitle: unknown) => createActionNoAppID(JOBTITLE_UI.UPDATE, { companyId, objJobTitle }),
  delete: (companyId: Id, jobTitleId: Id) => createActionNoAppID(JOBTITLE_UI.DELETE, { companyId, jobTitleId }),
  updateLevel: (companyId: Id, jobTitleIds: Id[]) => createActionNoAppID(JOBTITLE_UI.UPDATE_LEVEL, { companyId, jobTitleIds }),
};

export const JOBTITLE_API = {
  GET_LIST: createFetchTypes('JOBTITLE_GET_LIST_API'),
  ADD: createFetchTypes('JOBTITLE_ADD_API'),
  UPDATE: createFetchTypes('JOBTITLE_UPDATE_API'),
  DELETE: createFetchTypes('JOBTITLE_DELETE_API'),
  UPDATE_LEVEL: createFetchTypes('JOBTITLE_UPDATE_LEVEL_API'),
};
export const jobTitleApi = {
  getList: createApiFamily(JOBTITLE_API.GET_LIST),
  add: createApiFamily(JOBTITLE_API.ADD),
  update: createApiFamily(JOBTITLE_API.UPDATE),
  delete: createApiFamily(JOBTITLE_API.DELETE),
  updateLevel: createApiFamily(JOBTITLE_API.UPDATE_LEVEL),
};
