import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer, type Reducer } from '../../base/reducer';
import { APP_CHILD, GROUP_CHILD } from '../actions/trees';
import * as departments from './departments';
import { createTreeReducer } from './trees';
import { hasUserSearchReducer, userReducer } from './users';

const unchanging = createReducer(Map<string, unknown>(), {});

/** The root keys of this feature. */
export const organisationReducers: Record<string, Reducer> = {
  User: userReducer,
  HasCompany: createEdgeKeyReducer('HasCompany'),
  Company: createObjectKeyReducer('Company'),
  HasUser: createEdgeKeyReducer('HasUser'),
  HasUserSearch: hasUserSearchReducer,
  HasUserDepartment: departments.hasUserDepartmentReducer,
  Department: departments.departmentReducer,
  HasDepartment: departments.hasDepartmentReducer,
  DepartmentChild: departments.departmentChildReducer,
  Position: createObjectKeyReducer('Position'),
  JobTitle: createObjectKeyReducer('JobTitle'),
  HasPosition: createEdgeKeyReducer('HasPosition'),
  HasJobTitle: createEdgeKeyReducer('HasJobTitle'),
  groupApp: unchanging,
  HasGroupApp: unchanging,
  HasApps: createEdgeKeyReducer('HasApps'),
  AppChild: createEdgeKeyReducer('AppChild', createTreeReducer(APP_CHILD)),
  App: createObjectKeyReducer('App'),
  HasGroup: createEdgeKeyReducer('HasGroup'),
  Group: createObjectKeyReducer('Group'),
  departmentThread: departments.departmentThreadReducer,
  groupThread: unchanging,
  groupUserAll: unchanging,
  GroupChild: createEdgeKeyReducer('GroupChild', createTreeReducer(GROUP_CHILD)),
  HasPermissions: createEdgeKeyReducer('HasPermissions'),
};
