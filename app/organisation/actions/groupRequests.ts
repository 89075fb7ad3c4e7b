import { MODIFY_STATE_BEFORE } from '../../base/ActionConstants';
import { edgeApi, objectApi } from '../../base/actions';
import { withPermissions, xHeader } from '../../base/conditions';
import { GET_LIST_TYPE } from '../../base/constants';
import { UPDATE_BRANCH_TYPE, UPDATE_OBJECT_TYPE } from '../../base/objectState';
import { isNumeric, requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id } from '../../base/types';
import * as api from '../api';
import { groupSelectors, hasGroupLists, hasGroupSelectors } from '../selectors/groups';
import { groupChildSelectors } from '../selectors/trees';

export const GROUP_UI_ACTION = {
  ADD_GROUP: 'GROUP_UI_ACTION_ADD_GROUP',
  GET_GROUP: 'GROUP_UI_ACTION_GET_GROUP',
  GET_LIST_GROUP: 'GROUP_UI_ACTION_GET_LIST_GROUP',
  GET_GROUP_CHILD: 'GROUP_UI_ACTION_GET_GROUP_CHILD',
  DELETE_GROUP: 'GROUP_UI_ACTION_DELETE_GROUP',
  FOLLOW_GROUP: 'FOLLOW_GROUP',
  UNFOLLOW_GROUP: 'UNFOLLOW_GROUP',
  PIN: 'PIN_GROUP',
  UNPIN: 'UNPIN_GROUP',
  GET_LIST_DISCUSSION: 'GET_LIST_DISCUSSION',
};

/** The user's own list, in which the company's public groups are filed as well. */
const userList = (meId: Id, companyId: Id): ActionCondition => ({
  selector: hasGroupLists,
  mainStateKey: stateKeys.HasGroup,
  searchKey: hasGroupSelectors.getSearchKey(meId, companyId),
  companyId,
});

export const groupUiAction = {
  getList: (meId: Id, companyId: Id, options?: ActionCondition) => {
    requireArguments('groupUiAction::getList', { meId, companyId: isNumeric(companyId) });
    return objectApi.getListUi({ type: '' }, {
      ...options,
      ...userList(meId, companyId),
      ...withPermissions(hasGroupSelectors.getSearchKey(meId, companyId)),
      parentId: meId,
      api: api.groupsApi,
      forceGet: true,
      actionKey: GROUP_UI_ACTION.GET_LIST_GROUP,
    });
  },
  getListPublic: (meId: Id, companyId: Id, options?: ActionCondition) => {
    requireArguments('groupUiAction::getList', { companyId: isNumeric(companyId) });
    return objectApi.getListUi({ type: '' }, {
      ...options,
      ...userList(meId, companyId),
      ...withPermissions(hasGroupSelectors.getSearchKey(meId, companyId)),
      // They and the rights in them join the user's own instead of taking their place.
      mergeStateKeys: [stateKeys.HasGroup, stateKeys.HasPermissions],
      parentId: companyId,
      api: api.groupsPublicApi,
      forceGet: true,
      actionKey: GROUP_UI_ACTION.GET_LIST_GROUP,
    });
  },
  add: (
    mountId: Id,
    offlineId: Id,
    payload: { HasGroup: unknown; Group: unknown },
    meId: Id,
    companyId: Id,
    actionKeySuffix = '',
    options?: ActionCondition,
  ) => {
    requireArguments('groupUiAction::add', {
      mountId: isNumeric(mountId),
      'Group và HasGroup': payload,
      meId,
      companyId: isNumeric(companyId),
    });
    return objectApi.postUi({ HasGroup: payload.HasGroup, Group: payload.Group }, {
      ...options,
      ...userList(meId, companyId),
      offlineId,
      parentId: mountId,
      api: api.groupsApi,
      actionKey: GROUP_UI_ACTION.ADD_GROUP + actionKeySuffix,
    });
  },
  get: (id: Id, meId: Id, companyId: Id, fetchIsFinished?: ActionCondition['fetchIsFinished']) => {
    requireArguments('groupUiAction::get', { id, meId, companyId: isNumeric(companyId) });
    return objectApi.getUi(undefined, {
      ...userList(meId, companyId),
      ...withPermissions(hasGroupSelectors.getSearchKey(meId, companyId)),
      id,
      selector: groupSelectors,
      api: api.groupApi,
      forceGet: true,
      fetchIsFinished,
      actionKey: GROUP_UI_ACTION.GET_GROUP,
    });
  },
  getDetail: (groupId: Id, meId: Id, companyId: Id) => {
    requireArguments('groupUiAction::getDetail', { groupId, meId, companyId: isNumeric(companyId) });
    return objectApi.getUi({ id: groupId }, {
      ...userList(meId, companyId),
      id: groupId,
      selector: groupSelectors,
      api: api.groupDetailApi,
      getType: GET_LIST_TYPE.NEWER,
    });
  },
  update: (groupId: Id, group: unknown, appId: Id, fetchIsSuccess?: ActionCondition['fetchIsSuccess']) => {
    requireArguments('groupUiAction::update', { groupId: isNumeric(groupId), group });
    return objectApi.putUi(group, {
      id: groupId,
      selector: groupSelectors,
      api: api.groupApi,
      stateKey: stateKeys.Group,
      mainStateKey: stateKeys.Group,
      modifyStateType: MODIFY_STATE_BEFORE,
      updateBranchType: UPDATE_BRANCH_TYPE.UPDATE_AT_ID_KEY,
      updateObjectType: UPDATE_OBJECT_TYPE.OVERWRITE,
      ...xHeader({ 'app-id': appId }),
      fetchIsSuccess,
    });
  },
  remove: (groupId: Id, meId: Id, companyId: Id) => {
    requireArguments('groupUiAction::remove', { groupId: isNumeric(groupId), meId, companyId: isNumeric(companyId) });
    return objectApi.removeUi(undefined, {
      id: groupId,
      selector: groupSelectors,
      api: api.groupApi,
      searchKey: hasGroupSelectors.getSearchKey(meId, companyId),
      stateKey: stateKeys.Group,
      mainStateKey: stateKeys.Group,
      actionKey: GROUP_UI_ACTION.DELETE_GROUP,
    });
  },
  updateExpanded: (groupExpanded: unknown, meId: Id, companyId: Id) => {
    requireArguments('groupUiAction::updateExpanded', { groupExpanded, meId, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(groupExpanded, {
      ...userList(meId, companyId),
      parentId: meId,
      api: api.groupExpandedApi,
      stateKey: stateKeys.HasGroup,
      modifyStateType: MODIFY_STATE_BEFORE,
    });
  },
  updateOrder: (groupId: Id, groupInfo: unknown, meId: Id, companyId: Id) => {
    requireArguments('groupUiAction::updateOrder', { groupId, groupInfo, meId, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(groupInfo, {
      ...userList(meId, companyId),
      parentId: groupId,
      api: api.groupOrderApi,
      stateKey: stateKeys.HasGroup,
      modifyStateType: MODIFY_STATE_BEFORE,
      ...xHeader({ 'object-id': meId }),
    });
  },
  refreshUnread: (meId: Id, companyId: Id, groupIds: Iterable<Id>) => {
    requireArguments('groupUiAction::refreshUnread', { meId, groupIds });
    return edgeApi.getUi({ groupIds: [...groupIds].join(',') }, {
      ...userList(meId, companyId),
      parentId: meId,
      id: 'groups',
      api: api.groupRefreshUnreadApi,
      stateKey: stateKeys.HasGroup,
      isPatch: true,
      forceGet: true,
    });
  },
  pin: (meId: Id, groupId: Id, withKey = false) => {
    requireArguments('groupUiAction::pin', { meId, groupId });
    return objectApi.postUi(groupId, {
      parentId: meId,
      selector: hasGroupLists,
      api: api.groupPinApi,
      stateKey: stateKeys.HasPinned,
      actionKey: withKey ? GROUP_UI_ACTION.PIN : '',
    });
  },
  unPin: (meId: Id, groupId: Id) => {
    requireArguments('groupUiAction::unPin', { meId, groupId });
    return edgeApi.removeUi(undefined, {
      parentId: meId,
      id: groupId,
      selector: hasGroupLists,
      api: api.groupUnPinApi,
      stateKey: stateKeys.HasPinned,
      actionKey: GROUP_UI_ACTION.UNPIN,
    });
  },
  follow: (groupId: Id, parentId: Id, searchKey?: string) => {
    requireArguments('groupUiAction::follow', { groupId });
    return edgeApi.postUi(undefined, followed(groupId, parentId, searchKey, GROUP_UI_ACTION.FOLLOW_GROUP));
  },
  unFollow: (groupId: Id, parentId: Id, searchKey?: string) => {
    requireArguments('groupUiAction::unFollow', { groupId });
    return edgeApi.removeUi(undefined, followed(groupId, parentId, searchKey, GROUP_UI_ACTION.UNFOLLOW_GROUP));
  },
  /** The owner of a tree is a company or a user. */
  getGroupChild: (ownerId: Id, options?: ActionCondition) => {
    requireArguments('groupUiAction::getGroupChild', { meId: ownerId });
    return objectApi.getListUi(undefined, {
      ...options,
      parentId: ownerId,
      selector: groupChildSelectors,
      api: api.groupChildApi,
      mainStateKey: stateKeys.HasGroupChild,
      actionKey: GROUP_UI_ACTION.GET_GROUP_CHILD,
    });
  },
  updateGroupChild: (ownerId: Id, tree: unknown) => {
    requireArguments('groupUiAction::updateGroupChild', { meId: ownerId });
    return edgeApi.putListUi({ [stateKeys.HasGroupChild]: tree }, {
      parentId: ownerId,
      selector: groupChildSelectors,
      api: api.groupChildrenApi,
      stateKey: stateKeys.HasGroupChild,
      mainStateKey: stateKeys.HasGroupChild,
    });
  },
};

const followed = (id: Id, parentId: Id, searchKey: string | undefined, actionKey: string): ActionCondition => ({
  parentId,
  id,
  searchKey,
  selector: hasGroupLists,
  api: api.groupFollowApi,
  stateKey: stateKeys.HasGroup,
  actionKey,
});
