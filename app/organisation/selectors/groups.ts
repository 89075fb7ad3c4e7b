import { OrderedSet, type Map } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { foldVietnamese } from '../../base/foldVietnamese';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { getCompanyId, getListNodeNew } from '../../session/selectors';
import { getMe, getMeId } from '../../session/selectors/me';
import { settings } from '../../settings';
import { groupConstants } from '../constants';
import { hasPermissionsSelectors } from './permissions';
import { groupChildSelectors, searchKeyGroupChild, walkTree } from './trees';

const SEARCH_LIMIT = 15;
const NONE: never[] = [];

const groups = bindSelectors(objectSelectors, [stateKeys.Group]);
const ofInformation = (state: RootState, groupId: Id, field: string): unknown =>
  groups.get(state, groupId)?.getIn(['information', field]);
const ofConfig = (state: RootState, groupId: Id, field: string): unknown => groups.get(state, groupId)?.getIn(['config', field]);

/** Only what has been told of a group is there: its name may be missing. */
const nameOf = (group: PersistentMap | undefined) => (group?.getIn(['data', 'name']) as string | undefined) ?? '';

/** A group and those above it. Whatever leads back to a group already met ends the way. */
export function getAllParentId(all: PersistentMap, groupId: Id): Id[] {
  const ids = [groupId];
  let parentId = all.getIn([groupId, 'data', 'parentId']) as Id | undefined;
  while (parentId) {
    const isKnown = ids.includes(parentId);
    ids.push(parentId);
    parentId = isKnown ? undefined : (all.getIn([parentId, 'data', 'parentId']) as Id | undefined);
  }
  return ids;
}

const pathOf = memoizeLast((all: PersistentMap, groupId: Id) =>
  getAllParentId(all, groupId)
    .map((id) => nameOf(all.get(id)))
    .reverse()
    .join('/'),
);

const pickGroups = memoizeLast((all: PersistentMap, ids: OrderedSet<Id>) => all.filter((_, id) => ids.has(id)));
const pickOfType = memoizeLast((all: PersistentMap, objectType: unknown) =>
  all.filter((group: PersistentMap) => group.getIn(['data', 'objectType']) === objectType).keySeq().toOrderedSet(),
);

export const hasGroupLists = bindSelectors(listSliceSelectors, [stateKeys.HasGroup]);
const getSearchKey = (meId: Id, companyId: Id) => `${meId}_${companyId}`;
const getCurrentSearchKey = (state: RootState) => getSearchKey(getMeId(state), getCompanyId(state));

/** Each caller gets a search with a memory of its own. */
function searchGroupIds() {
  const search = memoizeLast(
    (
      all: PersistentMap, list: PersistentMap | undefined, text: string,
      excludedIds: Iterable<Id>, requiredKeys: string[], limit: number,
    ) => {
      const excluded = new Set(excludedIds);
      const permissionsOf = (id: Id) => list?.getIn(['items', id, 'data', 'permissions']) as Iterable<string> | undefined;
      const isAllowed = (id: Id) => {
        const held = new Set(requiredKeys.length > 0 ? permissionsOf(id) : NONE);
        return requiredKeys.every((key) => held.has(key));
      };
      const fits = (id: Id) =>
        all.has(id) && !excluded.has(id) && nameOf(all.get(id)).toLowerCase().includes(text.toLowerCase()) && isAllowed(id);
      const ids = list?.get('itemIds', OrderedSet()) as OrderedSet<Id> | undefined;
      return OrderedSet(ids?.toSeq().filter(fits).take(limit));
    },
  );
  return (state: RootState, text = '', excludedIds: Iterable<Id> = NONE, requiredKeys: string[] = NONE, limit = SEARCH_LIMIT) =>
    search(groups.getAll(state), hasGroupLists.getSelf(state).get(getCurrentSearchKey(state)), text, excludedIds, requiredKeys, limit);
}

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
  getConfigEnum: (state: RootState, groupId: Id) => ofConfig(state, groupId, 'groupConfigs') as OrderedSet<unknown> | undefined,
  getNotifyType: (state: RootState, groupId: Id) => ofConfig(state, groupId, 'notifyType') as number | undefined,
  getAllGroup: groups.getAll,
  checkExisting: (state: RootState, groupId: Id) => groups.getAll(state).has(groupId),
  /** The names from the top down. */
  getGroupNameWithFullPath: (state: RootState, groupId: Id) => pathOf(groups.getAll(state), groupId),
  /** The groups of the user's own list. */
  getGroups: (state: RootState) => {
    const ids = hasGroupLists.getInfo(state, getCurrentSearchKey(state), 'itemIds') as OrderedSet<Id> | undefined;
    return ids && pickGroups(groups.getAll(state), ids);
  },
  filterGroupWithObjectType: (state: RootState, objectType: unknown) => pickOfType(groups.getAll(state), objectType),
  getIdWithDescribe: (state: RootState, describe: string) =>
    groups.getAll(state).findKey((group: PersistentMap) => group.getIn(['information', 'describe']) === describe),
  searchGroupIds,
};

const ofItem =
  <Value>(field: string) =>
  (state: RootState, groupId: Id, key: string) =>
    hasGroupLists.getItemField(state, key, groupId, field) as Value | undefined;

const getRoles = ofItem<Iterable<string>>('roles');
const getUnread = ofItem<number>('unread');

const idsExpanded = memoizeLast((ids: OrderedSet<Id>, items: PersistentMap | undefined) =>
  items && ids.filter((id) => items.getIn([id, 'data', 'expanded'])),
);

const idsMovable = memoizeLast((ids: OrderedSet<Id>, permissions: PersistentMap | undefined) =>
  ids
    .filter((id) => {
      const held = permissions?.getIn([id, 'data', 'permissions']) as Iterable<string> | undefined;
      return new Set(held).has(groupConstants.PERMISSION_ENUM.GROUP.UPDATE_PARENT);
    })
    .toList(),
);

const searchCompany = memoizeLast((all: PersistentMap, ids: OrderedSet<Id>, foldedText: string) =>
  ids
    .toSeq()
    .filter((id) => all.has(id) && foldVietnamese(nameOf(all.get(id))).includes(foldedText))
    .take(SEARCH_LIMIT)
    .toOrderedSet(),
);

/** Whoever belongs to no other role is an officer. */
function dashboardOf(state: RootState): string {
  const [account] = (getMe(state)?.getIn(['data', 'account']) as string | undefined)?.split('@') ?? [];
  const { ct, pct, cv, lds } = settings.leadershipAccounts;
  const roles = Object.entries({ ct, pct, cv, lds }).filter(([, accounts]) => accounts.includes(account ?? ''));
  return `companyId_${roles.at(-1)?.[0] ?? 'cv'}`;
}

/** Each caller gets a check with a memory of its own. */
const makeIsRenderChild = () => {
  const isAbove = memoizeLast((tree: PersistentMap, ownIds: OrderedSet<Id>, groupId: Id) => {
    for (const id of walkTree(tree, groupId)) if (ownIds.has(id)) return true;
    return false;
  });
  return (state: RootState, groupId: Id) =>
    isAbove(
      groupChildSelectors.getItems(state, searchKeyGroupChild),
      hasGroupLists.getItemIds(state, getCurrentSearchKey(state)),
      groupId,
    );
};

/** The signed-in user's own view of the groups: one list for each user and company. */
export const hasGroupSelectors = {
  ...hasGroupLists,
  getSearchKey,
  getCurrentSearchKey,
  getRoles,
  getUnread,
  getUnreadForGroup: (state: RootState, groupId: Id, key: string) =>
    getListNodeNew(state)?.includes(groupId) ? 'New' : getUnread(state, groupId, key),
  getStatusFlow: ofItem<number>('follow'),
  getNotifyTypeOption: ofItem<number>('notifyType'),
  getPermissions: (state: RootState, key: string, groupId: Id) =>
    hasGroupLists.getItemField(state, key, groupId, 'permissions') as Iterable<string> | undefined,
  checkAdminRole: (state: RootState, groupId: Id, key: string) =>
    new Set(getRoles(state, groupId, key)).has(groupConstants.GROUP_MEMBER_TYPE.ADMIN),
  getExpandedKeys: (state: RootState, key: string) =>
    idsExpanded(hasGroupLists.getItemIds(state, key), hasGroupLists.getItems(state, key)),
  /** The groups that the user may move within the tree. */
  getItemIdsAdmin: (state: RootState, key: string) =>
    idsMovable(hasGroupLists.getItemIds(state, key), hasPermissionsSelectors.getItems(state, key)),
  /** What the dashboard offers the signed-in user. */
  getItemIdsActives: (state: RootState) => hasGroupLists.getItemIds(state, dashboardOf(state)),
  searchGroupIds: (state: RootState, text: string) =>
    searchCompany(groups.getAll(state), hasGroupLists.getItemIds(state, getCompanyId(state)), foldVietnamese(text)),
  /** Whether a group that the user belongs to stands anywhere below. */
  isRenderChild: makeIsRenderChild(),
  makeIsRenderChild,
};

export const configGroupThread = 'groupThread';

/** The conversation of each group. */
export const groupThreadSelectors = {
  getAll: (state: RootState) => state.get(configGroupThread) as Map<Id, Id>,
  getGroupThreadId: (state: RootState, groupId: Id) => state.getIn([configGroupThread, groupId]) as Id | undefined,
};
