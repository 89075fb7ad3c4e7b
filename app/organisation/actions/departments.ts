import { createActionNoAppID } from '../../base/actions';
import type { Id, PersistentMap } from '../../base/types';

export const DEPARTMENT = { ADD: 'ADD_DEPARTMENT_REDUCER', MOVE: 'DEPARTMENT_MOVE_DEPARTMENT' };
export const department = {
  addNode: (object: unknown) => createActionNoAppID(DEPARTMENT.ADD, { object }),
  /** Moves people from one department to others. */
  moveDept: (userIds: Id[], fromDeptId: Id, toDeptId: Id[]) =>
    createActionNoAppID<UserMove>(DEPARTMENT.MOVE, { userIds, fromDeptId, toDeptId }),
};

export interface UserMove {
  userIds: Id[];
  fromDeptId: Id;
  toDeptId: Id[];
}

export const DEPARTMENT_UI = { EXPANDED: 'DEPARTMENT_UI_EXPANDED', MOVE: 'DEPARTMENT_UI_MOVE' };
export const departmentUi = {
  expanded: (groupIds: Id[], expanded: boolean) =>
    createActionNoAppID<Expansion>(DEPARTMENT_UI.EXPANDED, { groupIds, expanded }),
  move: (nodeId: Id, nextParentId: Id, order: number, prevParentId: Id) =>
    createActionNoAppID<NodeMove>(DEPARTMENT_UI.MOVE, { nodeId, nextParentId, order, prevParentId }),
};

export interface Expansion {
  groupIds: Id[];
  expanded?: boolean;
}

export interface NodeMove {
  nodeId: Id;
  nextParentId: Id;
  order: number;
  prevParentId: Id;
}

export const GROUP_DEPARTMENT = { REMOVE_MEMBERS: 'REMOVE_GROUP_DEPARTMENT', ADD_MEMBERS: 'ADD_GROUP_DEPARTMENT' };
export const groupDepartment = {
  remove: (groupId: Id) => createActionNoAppID(GROUP_DEPARTMENT.REMOVE_MEMBERS, { groupId }),
  // For other clients; nothing here listens.
  add: (parentId: Id, memberIds: Iterable<Id>) => createActionNoAppID(GROUP_DEPARTMENT.ADD_MEMBERS, { parentId, memberIds }),
};

export const DEPT_CHILD = {
  ADD_LIST: 'DEPT_CHILD_ADD_LIST',
  UPDATE_DEPARTMENT_EXPENDED_KEYS: 'DEPT_CHILD_UPDATE_DEPARTMENT_EXPENDED_KEYS',
};
export const deptChild = {
  addList: (parentId: string, hasDepartmentChild: PersistentMap | undefined) =>
    createActionNoAppID(DEPT_CHILD.ADD_LIST, { parentId, hasDepartmentChild }),
  updateExpanded: (companyId: Id, deptExpanded: unknown) =>
    createActionNoAppID(DEPT_CHILD.UPDATE_DEPARTMENT_EXPENDED_KEYS, { companyId, deptExpanded }),
};

export const USER_DEPARTMENT = { DELETE_ROLE_USER: 'USER_DEPARTMENT_DELETE_ROLE', UPDATE_USER: 'USER_DEPARTMENT_UPDATE' };
export const userDepartment = {
  deleteRoleUser: (userId: Id, departmentId: Id) =>
    createActionNoAppID(USER_DEPARTMENT.DELETE_ROLE_USER, { userId, departmentId }),
  updateUser: (userId: Id, departmentId: Id, data: unknown) =>
    createActionNoAppID(USER_DEPARTMENT.UPDATE_USER, { userId, departmentId, data }),
};

export const DEPARTMENT_THREAD = {
  UPDATE: 'UPDATE_DEPARTMENT_THREAD',
  DEPARTMENT_SELECTED: 'DEPARTMENT_UPDATE_THREAD_DEPARTMENT_SELECTED',
};
export const updateDepartmentThread = (departmentId: Id, threadId: Id) =>
  createActionNoAppID(DEPARTMENT_THREAD.UPDATE, { departmentId, threadId });
export const updateDepartmentSelected = (departmentId: Id) =>
  createActionNoAppID(DEPARTMENT_THREAD.DEPARTMENT_SELECTED, departmentId);
