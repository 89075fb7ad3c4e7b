import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer, type Reducer } from '../../base/reducer';

const unchanging = createReducer(Map<string, unknown>(), {});

/** The root keys of this feature. */
export const organisationReducers: Record<string, Reducer> = {
  User: createObjectKeyReducer('User'),
  HasCompany: createEdgeKeyReducer('HasCompany'),
  Company: createObjectKeyReducer('Company'),
  HasUser: createEdgeKeyReducer('HasUser'),
  HasUserSearch: unchanging,
  HasUserDepartment: createEdgeKeyReducer('HasUserDepartment'),
  Department: createObjectKeyReducer('Department'),
  HasDepartment: createEdgeKeyReducer('HasDepartment'),
  DepartmentChild: createEdgeKeyReducer('DepartmentChild'),
  Position: createObjectKeyReducer('Position'),
  JobTitle: createObjectKeyReducer('JobTitle'),
  HasPosition: createEdgeKeyReducer('HasPosition'),
  HasJobTitle: createEdgeKeyReducer('HasJobTitle'),
  groupApp: unchanging,
  HasGroupApp: unchanging,
  HasApps: createEdgeKeyReducer('HasApps'),
  AppChild: createEdgeKeyReducer('AppChild'),
  App: createObjectKeyReducer('App'),
  HasGroup: createEdgeKeyReducer('HasGroup'),
  Group: createObjectKeyReducer('Group'),
  departmentThread: unchanging,
  groupThread: unchanging,
  groupUserAll: unchanging,
  GroupChild: createEdgeKeyReducer('GroupChild'),
  HasPermissions: createEdgeKeyReducer('HasPermissions'),
  FollowBy: createEdgeKeyReducer('FollowBy'),
  FollowUser: createEdgeKeyReducer('FollowUser'),
  IsFollowUser: createObjectKeyReducer('IsFollowUser'),
};
