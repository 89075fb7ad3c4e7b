import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import type { Reducer } from '../../base/reducer';
import { APP_CHILD } from '../actions/trees';
import { companyReducer } from './companies';
import * as departments from './departments';
import * as groups from './groups';
import { jobTitleReducer } from './jobTitles';
import { createTreeReducer } from './trees';
import { hasUserSearchReducer, userReducer } from './users';

/** The root keys of this feature. */
export const organisationReducers: Record<string, Reducer> = {
  User: userReducer,
  HasCompany: createEdgeKeyReducer('HasCompany'),
  Company: companyReducer,
  HasUser: groups.hasUserReducer,
  HasUserSearch: hasUserSearchReducer,
  HasUserLock: createEdgeKeyReducer('HasUserLock'),
  HasUserDepartment: departments.hasUserDepartmentReducer,
  Department: departments.departmentReducer,
  HasDepartment: departments.hasDepartmentReducer,
  DepartmentChild: departments.departmentChildReducer,
  Position: createObjectKeyReducer('Position'),
  JobTitle: jobTitleReducer,
  HasPosition: createEdgeKeyReducer('HasPosition'),
  HasJobTitle: createEdgeKeyReducer('HasJobTitle'),
  groupApp: groups.groupAppReducer,
  HasGroupApp: groups.hasGroupAppReducer,
  HasApps: createEdgeKeyReducer('HasApps'),
  AppChild: createEdgeKeyReducer('AppChild', createTreeReducer(APP_CHILD)),
  App: createObjectKeyReducer('App'),
  HasGroup: groups.hasGroupReducer,
  Group: groups.groupReducer,
  departmentThread: departments.departmentThreadReducer,
  groupThread: groups.groupThreadReducer,
  groupUserAll: groups.groupUserAllReducer,
  GroupChild: groups.groupChildReducer,
  HasPermissions: createEdgeKeyReducer('HasPermissions'),
};
