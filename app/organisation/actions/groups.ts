import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import { toPersistent } from '../../base/persistent';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id } from '../../base/types';

export const GROUP = {
  ADD: 'ADD_GROUP_REDUCER',
  FOLLOW: 'FOLLOW_GROUP_REDUCER',
  UNFOLLOW: 'UNFOLLOW_GROUP_REDUCER',
  UPDATE: 'UPDATE_GROUP_REDUCER',
  REMOVE: 'REMOVE_GROUP_REDUCER',
  REMOVE_ALL: 'REMOVE_ALL_GROUP_REDUCER',
  // For other clients; nothing here listens.
  ADD_CONFIG: 'GROUP_ADD_CONFIG',
};
export const group = {
  addNode: (object: unknown) => createActionNoAppID(GROUP.ADD, { object }),
  follow: (meId: Id, companyId: Id, groupId: Id) => createActionNoAppID(GROUP.FOLLOW, { meId, companyId, groupId }),
  unfollow: (meId: Id, companyId: Id, groupId: Id) => createActionNoAppID(GROUP.UNFOLLOW, { meId, companyId, groupId }),
  /** Whether the user is kept out of the group. */
  update: (groupId: Id, val: boolean) => createActionNoAppID(GROUP.UPDATE, { groupId, val }),
  remove: (groupId: Id, parentId: string) => createActionNoAppID(GROUP.REMOVE, { groupId, parentId }),
  removeAll: () => createActionNoAppID(GROUP.REMOVE_ALL),
  // For other clients; nothing here listens.
  addConfig: (config: unknown, groupId: Id) => createActionNoAppID(GROUP.ADD_CONFIG, { config, groupId }),
};

export const GROUP_UI = {
  GET_CONFIG: 'GROUP_GET_CONFIG_ENUM',
  GET_LIST_UNREAD: 'GROUP_GET_LIST_UNREAD',
  GET_LIST_GROUP: 'GROUP_GET_LIST_GROUP',
  DELETE: 'GROUP_DELETE_GROUP',
  CREATE: 'GROUP_CREATE_GROUP',
  MOVE: 'GROUP_MOVE_GROUP',
  EXPANDED: 'GROUP_EXPANDED_GROUP',
  UPDATE_EXPAND: 'UPDATE_EXPAND_REDUCER',
  REMOVE: 'GROUP_REMOVE_GROUP',
};
/** For clients that arrange their groups; this one watches for none of them. */
export const groupUi = {
  getServerConfig: (appId: Id, groupId: Id) => createActionNoAppID(GROUP_UI.GET_CONFIG, { appId, groupId }),
  getListUnRead: (appId: Id) => createActionNoAppID(GROUP_UI.GET_LIST_UNREAD, { appId }),
  deleteGroup: (appId: Id, groupId: Id) => createActionNoAppID(GROUP_UI.DELETE, { appId, groupId }),
  createGroup: (offlineId: Id, group: unknown, actionKey: string, order: number, condition: ActionCondition) =>
    createActionNoAppID(GROUP_UI.CREATE, { offlineId, group, actionKey, order, condition }),
  moveGroup: (nodeId: Id, nextParentId: Id, order: number, prevParentId: Id) =>
    createActionNoAppID(GROUP_UI.MOVE, { nodeId, nextParentId, order, prevParentId }),
  expandedGroup: (groupIds: Id[], expanded: boolean) => createActionNoAppID(GROUP_UI.EXPANDED, { groupIds, expanded }),
  updateExpand: (treeData: unknown) => createActionNoAppID(GROUP_UI.UPDATE_EXPAND, { treeData }),
  removeGroup: (groupId: Id) => createActionNoAppID(GROUP_UI.REMOVE, { groupId }),
};

export const GROUP_API = { GET_CONFIG: createFetchTypes('GROUP_GET_CONFIG_API') };
export const groupApi = { getConfig: createApiFamily(GROUP_API.GET_CONFIG) };

export const GROUP_USER = { REMOVE: 'REMOVE_GROUP_USER', ADD: 'ADD_GROUP_USER' };
export const groupUser = {
  remove: (groupId: Id) => createActionNoAppID(GROUP_USER.REMOVE, { groupId }),
  add: (parentId: Id, memberIds: Iterable<Id>) => createActionNoAppID(GROUP_USER.ADD, { parentId, memberIds }),
};

export const GROUP_USER_ALL = {
  UPDATE: 'UPDATE_GROUP_USER_ALL',
  UPDATE_EMAIL: 'UPDATE_GROUP_USER_EMAIL',
  UPDATE_STATUS_GET_DATA: 'UPDATE_STATUS_GET_GROUP_ALL',
};
/** Everyone in a group, gathered from the pages of its member list. */
export const groupUserAll = {
  updateGroupUser: (groupId: Id, itemIds: Iterable<Id>, role?: string) =>
    createActionNoAppID(GROUP_USER_ALL.UPDATE, { groupId, itemIds, role }),
  updateGroupEmail: (groupId: Id, email: string) => createActionNoAppID(GROUP_USER_ALL.UPDATE_EMAIL, { groupId, email }),
  updateStatusGetData: (groupId: Id, status: boolean) =>
    createActionNoAppID(GROUP_USER_ALL.UPDATE_STATUS_GET_DATA, { groupId, status }),
};

export const GROUP_THREAD = { UPDATE: 'UPDATE_GROUP_THREAD' };
export const updateGroupThread = (groupId: Id, threadId: Id) =>
  createActionNoAppID(GROUP_THREAD.UPDATE, { groupId, threadId });

export const UI_HAS_GROUP = { UPDATE: 'UPDATE_HAS_GROUP' };
export const uiHasGroup = {
  updateHasGroup: (hasGroup: unknown, group: unknown) => createActionNoAppID(UI_HAS_GROUP.UPDATE, { hasGroup, group }),
};

/** Opens or closes nodes of a tree: what is sent, and written into the list of that key. */
export const groupTreeExpandedPayload = (listKey: string, ids: Id[], expanded: boolean, stateKey: string = stateKeys.HasGroup) =>
  toPersistent({
    [stateKey]: { [listKey]: { itemIds: ids, items: Object.fromEntries(ids.map((id) => [id, { data: { expanded } }])) } },
  });
