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
import type { Group, GroupParts, Groups } from '../types';
import { hasPermissionsSelectors } from './permissions';
import { groupChildSelectors, searchKeyGroupChild, walkTree } from './trees';

const SEARCH_LIMIT = 15;
const NONE: never[] = [];

const groups = bindSelectors(objectSelectors, [stateKeys.Group]);
const get = groups.get as (state: RootState, groupId: Id | undefined) => Group | undefined;
const getAll = groups.getAll as (state: RootState) => Groups;

const fieldOf = <Part extends keyof GroupParts, Field extends keyof GroupParts[Part]>(group: Group | undefined, part: Part, field: Field) =>
  group?.getIn([part, field]) as GroupParts[Part][Field] | undefined;
const nameOf = (group: Group | undefined) => fieldOf(group, 'data', 'name') ?? '';

const ofPart =
  <Part extends keyof GroupParts, Field extends keyof GroupParts[Part]>(part: Part, field: Field) =>
  (state: RootState, groupId: Id) =>
    fieldOf(get(state, groupId), part, field);

/** A group and those above it. Whatever leads back to a group already met ends the way. */
export function getAllParentId(all: Groups, groupId: Id): Id[] {
  const ids = [groupId];
  let parentId = fieldOf(all.get(groupId), 'data', 'parentId');
  while (parentId) {
    const isKnown = ids.includes(parentId);
    ids.push(parentId);
    parentId = isKnown ? undefined : fieldOf(all.get(parentId), 'data', 'parentId');
  }
  return ids;
}

const pathOf = memoizeLast((all: Groups, groupId: Id) =>
  getAllParentId(all, groupId)
    .map((id) => nameOf(all.get(id)))
    .reverse()
    .join('/'),
);

const pickGroups = memoizeLast((all: Groups, ids: OrderedSet<Id>) => all.filter((_, id) => ids.has(id)));
const pickOfType = memoizeLast((all: Groups, objectType: unknown) =>
  all.filter((group) => fieldOf(group, 'data', 'objectType') === objectType).keySeq().toOrderedSet(),
);

export const hasGroupLists = bindSelectors(listSliceSelectors, [stateKeys.HasGroup]);
const getSearchKey = (meId: Id, companyId: Id) => `${meId}_${companyId}`;
const getCurrentSearchKey = (state: RootState) => getSearchKey(getMeId(state), getCompanyId(state));

/** Each caller gets a search with a memory of its own. */
function searchGroupIds() {
  const search = memoizeLast(
    (
      all: Groups, list: PersistentMap | undefined, text: string,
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
    search(getAll(state), hasGroupLists.getSelf(state).get(getCurrentSearchKey(state)), text, excludedIds, requiredKeys, limit);
}

export const groupSelectors = {
  ...groups,
  get,
  getAll,
  getField: <Field extends keyof GroupParts['data']>(state: RootState, groupId: Id, field: Field) =>
    fieldOf(get(state, groupId), 'data', field),
  getGroupName: ofPart('data', 'name'),
  getGroupType: ofPart('information', 'groupType'),
  getGroupIcon: ofPart('information', 'icon'),
  getGroupDescribe: ofPart('information', 'describe'),
  getGroupEntryType: ofPart('information', 'entryTypes'),
  getTagView: ofPart('information', 'tagView'),
  getConfig: (state: RootState, groupId: Id) => groups.getInfo(state, groupId, 'config') as PersistentMap | undefined,
  getConfigEnum: ofPart('config', 'groupConfigs'),
  getNotifyType: ofPart('config', 'notifyType'),
  getAllGroup: getAll,
  checkExisting: (state: RootState, groupId: Id) => getAll(state).has(groupId),
  /** The names from the top down. */
  getGroupNameWithFullPath: (state: RootState, groupId: Id) => pathOf(getAll(state), groupId),
  /** The groups of the user's own list. */
  getGroups: (state: RootState) => {
    const ids = hasGroupLists.getInfo(state, getCurrentSearchKey(state), 'itemIds') as OrderedSet<Id> | undefined;
    return ids && pickGroups(getAll(state), ids);
  },
  filterGroupWithObjectType: (state: RootState, objectType: unknown) => pickOfType(getAll(state), objectType),
  getIdWithDescribe: (state: RootState, describe: string) =>
    getAll(state).findKey((group) => fieldOf(group, 'information', 'describe') === describe),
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

const searchCompany = memoizeLast((all: Groups, ids: OrderedSet<Id>, foldedText: string) =>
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
    searchCompany(getAll(state), hasGroupLists.getItemIds(state, getCompanyId(state)), foldVietnamese(text)),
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
