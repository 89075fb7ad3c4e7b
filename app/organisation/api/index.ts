import { DOMAIN_URL } from '../../base/configServer';
import { EdgeApi, EdgesApi, ObjectApi, ObjectsApi, RestResource } from '../../base/resources';

export * from './users';

export const companiesApi = new ObjectsApi('companies');
export const companyUsersApi = new ObjectsApi('users');
export const companyUsersSearchApi = new ObjectsApi('searchs');
export const companyUsersEdgeApi = new EdgeApi('user');
export const companyRestoreUsersEdgeApi = new EdgeApi('restore');
export const companyUserLocksApi = new ObjectsApi('lockedUsers');

export const groupsApi = new ObjectsApi('groups');
export const groupsPublicApi = new ObjectsApi('groups_public');
export const groupApi = new ObjectApi({}, {}, 'group');
export const groupDetailApi = new ObjectApi({}, {}, 'group', `${DOMAIN_URL}/{id}/groupdetail`);
export const groupChildApi = new ObjectsApi('groupChilds');
export const groupChildrenApi = new EdgesApi('groupChilds');
export const groupRefreshUnreadApi = new EdgeApi('unread');
export const groupPinApi = new ObjectsApi('pin');
export const groupUnPinApi = new EdgeApi('pin');
export const groupFollowApi = new EdgeApi('group', {}, {}, `${DOMAIN_URL}/group/{id}/follow`);
export const groupUserObjectsApi = new ObjectsApi('members');

export const permissionsApi = new EdgeApi('permissions');
export const blogPermissionsApi = new ObjectApi({}, {}, 'mypage_permissions');

/** The user's settings, which all of their clients share. */
export const configProfileResource = new RestResource(`${DOMAIN_URL}/config_users?type=configProfile`);

/** A node's place and openness, in the trees of groups, apps and departments alike. */
export const groupOrderApi = new EdgesApi('order');
export const groupExpandedApi = new EdgesApi('expanded');

export const appsApi = new ObjectsApi('apps');
export const appApi = new ObjectApi({}, {}, 'app');
export const appChildApi = new ObjectsApi('applicationChilds');
export const appChildrenApi = new EdgesApi('applicationChilds');

export const departmentsApi = new ObjectsApi('departments');
export const departmentExpandedApi = new EdgesApi('departmentExpanded');
export const getDepartmentChildApi = new ObjectsApi('departmentChilds');
export const putDepartmentChildApi = new EdgesApi('departmentChilds');
export const userDepartmentsObjectsApi = new ObjectsApi('department');
export const userDepartmentsEdgesApi = new EdgesApi('department');
export const departmentUsersObjectsApi = new ObjectsApi('users');
export const departmentUsersEdgesApi = new EdgesApi('users');
export const departmentUserEdgesApi = new EdgesApi('user');
export const departmentUserEdgeApi = new EdgeApi('user');
