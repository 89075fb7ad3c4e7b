import { edgeApi, objectApi } from '../../base/actions';
import { xHeader } from '../../base/conditions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id } from '../../base/types';
import { blogPermissionsApi, permissionsApi } from '../api';
import { hasPermissionsSelectors, permissionObjectSelectors } from '../selectors/permissions';

const inPermissions: ActionCondition = {
  stateKey: stateKeys.HasPermissions,
  mainStateKey: stateKeys.HasPermissions,
  mergeStateKeys: [stateKeys.HasPermissions],
  forceGet: true,
};

/** The answer lists the object under the user; the search key says where it is filed. */
const request = (userId: Id, objectId: Id, params: object | undefined, searchKey: string | undefined, options?: ActionCondition) =>
  edgeApi.getUi(params, {
    ...inPermissions,
    parentId: userId,
    id: objectId,
    searchKey,
    selector: hasPermissionsSelectors,
    api: permissionsApi,
    ...options,
  });

/** Asks what a user may do with something. */
export const hasPermissionUiAction = {
  getCompanyPermission: (userId: Id, companyId: Id) => {
    requireArguments('hasPermissionUiAction::getCompanyPermission', { userId, companyId });
    return request(userId, companyId, { type: 'full' }, `${userId}_${companyId}_company`);
  },
  /** For a group or folder. With the owner for a user, it tells what is open to everyone there. */
  getGroupsPermission: (userId: Id, ownerId: Id, objectId: Id, type?: string, options?: ActionCondition) => {
    requireArguments('hasPermissionUiAction::getGroupsPermission', { userId, objectId });
    const listKey = userId === ownerId ? `${ownerId}_public_folder` : `${userId}_${ownerId}`;
    return type ? request(userId, objectId, { type }, listKey, options) : request(userId, objectId, undefined, undefined, options);
  },
  getEntryPermission: (userId: Id, searchKey: string, objectId: Id, context: string) => {
    requireArguments('hasPermissionUiAction::getEntryPermission', { userId, objectId });
    return request(userId, objectId, { type: 'full', context }, searchKey);
  },
  getCommentPermission: (userId: Id, searchKey: string, objectId: Id) => {
    requireArguments('hasPermissionUiAction::getCommentPermission', { userId, objectId });
    return request(userId, objectId, { type: 'full' }, searchKey);
  },
  getBlogPermission: (userId: Id, options?: ActionCondition) => {
    requireArguments('hasPermissionUiAction::getBlogPermission', { userId });
    return objectApi.getUi(undefined, {
      ...inPermissions,
      ...xHeader({ 'app-id': 1 }),
      id: userId,
      selector: permissionObjectSelectors,
      api: blogPermissionsApi,
      ...options,
    });
  },
};
