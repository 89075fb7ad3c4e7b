import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

/** For other clients. Not to be taken for the departments' family of the same name, with which it shares one type. */
export const USER_DEPARTMENT = {
  ADD: 'USER_DEPARTMENT_ADD',
  EDIT_ROLE: 'USER_DEPARTMENT_EDIT_ROLE',
  DELETE_ROLE: 'USER_DEPARTMENT_DELETE_ROLE',
};
export const userDepartment = {
  add: (userId: Id, userDept: unknown) => createActionNoAppID(USER_DEPARTMENT.ADD, { userId, userDept }),
  editRole: (userId: Id, data: unknown) => createActionNoAppID(USER_DEPARTMENT.EDIT_ROLE, { userId, data }),
  deleteRole: (userId: Id, roles: unknown) => createActionNoAppID(USER_DEPARTMENT.DELETE_ROLE, { userId, roles }),
};

export const USER_DEPARTMENT_UI = { EDIT_ROLE: 'USER_DEPARTMENT_EDIT_ROLE_UI' };
export const userDepartmentUi = {
  editRole: (companyId: Id, userId: Id, data: unknown) =>
    createActionNoAppID(USER_DEPARTMENT_UI.EDIT_ROLE, { companyId, userId, data }),
};

export const USER_DEPARTMENT_API = {
  GET_USER: createFetchTypes('USER_DEPARTMENT_GET_USER_API'),
  EDIT_ROLE: createFetchTypes('USER_DEPARTMENT_EDIT_ROLE_API'),
};
export const userDeptApi = {
  getUser: createApiFamily(USER_DEPARTMENT_API.GET_USER),
  editRoleUser: createApiFamily(USER_DEPARTMENT_API.EDIT_ROLE),
};
