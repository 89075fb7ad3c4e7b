import { Map } from 'immutable';
import { itemIdsOf, listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';

const groups = bindSelectors(objectSelectors, [stateKeys.Group]);
const ofInformation = (state: RootState, groupId: Id, field: string): unknown =>
  groups.get(state, groupId)?.getIn(['information', field]);

export const groupSelectors = {
  ...groups,
  getGroupName: (state: RootState, groupId: Id) => groups.getField(state, groupId, 'name') as string | undefined,
  getGroupType: (state: RootState, groupId: Id) => ofInformation(state, groupId, 'groupType'),
  getGroupIcon: (state: RootState, groupId: Id) => ofInformation(state, groupId, 'icon') as string | undefined,
  getGroupDescribe: (state: RootState, groupId: Id) => ofInformation(state, groupId, 'describe') as string | undefined,
  /** The kinds of entry that can be posted there. */
  getGroupEntryType: (state: RootState, groupId: Id) =>
    ofInformation(state, groupId, 'entryTypes') as Iterable<number> | undefined,
  getTagView: (state: RootState, groupId: Id) => ofInformation(state, groupId, 'tagView') as number | undefined,
  getConfig: (state: RootState, groupId: Id) => groups.getInfo(state, groupId, 'config') as PersistentMap | undefined,
  checkExisting: (state: RootState, groupId: Id) => groups.getAll(state).has(groupId),
};

export const hasGroupLists = bindSelectors(listSliceSelectors, [stateKeys.HasGroup]);

/** The signed-in user's own view of the groups: one list for each user and company. */
export const hasGroupSelectors = {
  ...hasGroupLists,
  getSearchKey: (meId: Id, companyId: Id) => `${meId}_${companyId}`,
  getRoles: (state: RootState, groupId: Id, key: string) => hasGroupLists.getItemField(state, key, groupId, 'roles'),
  getUnread: (state: RootState, groupId: Id, key: string) => hasGroupLists.getItemField(state, key, groupId, 'unread'),
  getStatusFlow: (state: RootState, groupId: Id, key: string) => hasGroupLists.getItemField(state, key, groupId, 'follow'),
  getPermissions: (state: RootState, key: string, groupId: Id) =>
    hasGroupLists.getItemField(state, key, groupId, 'permissions'),
};

const memberLists = bindSelectors(listSliceSelectors, [stateKeys.HasUser]);

/** The users of groups, companies and departments, which share one root key. */
export const groupMemberSelectors = {
  ...memberLists,
  getRoles: (state: RootState, key: string, userId: Id) =>
    memberLists.getItemField(state, key, userId, 'roles') as Iterable<string> | undefined,
};

export const hasPermissionsSelectors = bindSelectors(listSliceSelectors, [stateKeys.HasPermissions]);

/** Trees hold, for each root, the children of each of its nodes; "-1" stands for the top. */
function treeSelectors(stateKey: string) {
  // The generic list read looks for a window of the list, and finds none.
  const trees = { ...bindSelectors(listSliceSelectors, [stateKey]), ...bindSelectors(objectSelectors, [stateKey]) };
  const getItems = (state: RootState, rootId: Id) => trees.get(state, rootId) ?? NO_TREE;
  const getItemIds = (state: RootState, rootId: Id, nodeId: Id) => listSliceSelectors.getItemIds(getItems(state, rootId), nodeId);
  return {
    ...trees,
    getItems,
    getItemIds,
    getCountChild: (state: RootState, rootId: Id, nodeId: Id) => getItemIds(state, rootId, nodeId).size,
    getItemIdsChild: (state: RootState, nodeId: Id) => itemIdsOf(getItems(state, nodeId)),
  };
}

const NO_TREE: PersistentMap = Map();

export const groupChildSelectors = treeSelectors(stateKeys.HasGroupChild);
export const appChildSelectors = treeSelectors(stateKeys.HasAppChild);

export const configGroupThread = 'groupThread';

/** The conversation of each group. */
export const groupThreadSelectors = {
  getAll: (state: RootState) => state.get(configGroupThread, Map()) as Map<Id, Id>,
  getGroupThreadId: (state: RootState, groupId: Id) => state.getIn([configGroupThread, groupId]) as Id | undefined,
};
