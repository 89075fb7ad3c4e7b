import { List, Map, OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { foldVietnamese } from '../../base/foldVietnamese';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { getCompanyId, getSearchKey, getSearchKeyDepartment } from '../../session/selectors';
import { groupMemberSelectors } from './members';
import { walkTree } from './trees';
import { usersSelector } from './users';

const SEARCH_LIMIT = 15;

const departments = bindSelectors(objectSelectors, [stateKeys.departments]);
const textOf = (field: string) => (state: RootState, id: Id) => departments.getField(state, id, field) as string | undefined;

export const departmentSelectors = {
  ...departments,
  getDepartmentName: textOf('name'),
  getDepartmentIcon: textOf('icon'),
  getDepartmentFullNamePath: textOf('fullNamePath'),
};

const lists = bindSelectors(listSliceSelectors, [stateKeys.HasDepartment]);
const childrenOf = (all: PersistentMap, parentId: Id) => listSliceSelectors.getItemIds(all, parentId);

/** All departments below one, level by level. */
const idsBelow = memoizeLast((all: PersistentMap, parentId: Id) => {
  const found = new Set<Id>(childrenOf(all, parentId));
  // A set takes its own new members into the walk, each once.
  for (const id of found) childrenOf(all, id).forEach((child) => void found.add(child));
  return OrderedSet(found);
});

const nameOf = (records: PersistentMap, id: Id) => (records.getIn([id, 'data', 'name']) as string | undefined) ?? '';

const search = memoizeLast(
  (records: PersistentMap, all: PersistentMap, companyId: Id, text: string, excludedIds: Iterable<Id>, limit: number) => {
    const excluded = new Set(excludedIds);
    const found = [...walkTree(all, companyId)]
      .filter((id) => !excluded.has(id) && nameOf(records, id) && foldVietnamese(nameOf(records, id)).includes(text))
      .map((id) => ({ id, name: nameOf(records, id).toLowerCase() }))
      .sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
    return OrderedSet(found.slice(0, limit).map(({ id }) => id));
  },
);

type Roles = Iterable<string> | undefined;
const holds = (roles: unknown, role: string) => [...((roles as Roles) ?? [])].includes(role);
const positionsOf = (state: RootState, parentId: Id, id: Id) =>
  lists.getItemField(state, parentId, id, 'positionData') as Map<Id, PersistentMap> | undefined;

const NO_IDS: Id[] = [];

export const hasDepartmentSelectors = {
  ...lists,
  getHasDepartment: lists.getSelf,
  getAllId: (state: RootState, parentId: Id) => idsBelow(lists.getSelf(state), parentId),
  getAllIdByParentId: lists.getItemIds,
  searchDepartmentIds: (state: RootState, excludedIds: Iterable<Id> = NO_IDS, limit = SEARCH_LIMIT) =>
    search(
      departments.getAll(state),
      lists.getSelf(state),
      getCompanyId(state),
      getSearchKeyDepartment(state) ?? '',
      excludedIds,
      limit,
    ),
  getItemIdsByRole: (state: RootState, parentId: Id, role: string) =>
    lists.getItemIds(state, parentId).filter((id) => holds(lists.getItemField(state, parentId, id, 'roles'), role)),
  /** As above, by the roles of the positions in the department. */
  _getItemIdsByRole: (state: RootState, parentId: Id, role: string) =>
    lists
      .getItemIds(state, parentId)
      .filter((id) => positionsOf(state, parentId, id)?.some((position) => holds(position.get('roles'), role))),
  getPositionIdsSelected: (state: RootState, parentId: Id, id: Id) =>
    (lists.getItemField(state, parentId, id, 'positions') as List<unknown> | undefined)?.map(String),
  _getPositionIdsSelected: (state: RootState, parentId: Id, id: Id, role: string) =>
    positionsOf(state, parentId, id)
      ?.filter((position) => holds(position.get('roles'), role))
      .keySeq()
      .toList(),
};

const treeOf = (state: RootState, treeKey: string) =>
  (state.getIn([stateKeys.departmentChilds, treeKey]) as PersistentMap | undefined) ?? Map<string, unknown>();

/** The order in which a user arranged a company's departments. */
export const departmentChildSelectors = {
  ...bindSelectors(listSliceSelectors, [stateKeys.departmentChilds]),
  get: treeOf,
  _getItemIds: (state: RootState, treeKey: string, nodeId: Id) => listSliceSelectors.getItemIds(treeOf(state, treeKey), nodeId),
};

const searchMembers = memoizeLast((userIds: OrderedSet<Id>, users: PersistentMap, text: string) =>
  userIds
    .filter((id) => {
      const user = users.getIn([id, 'data']) as PersistentMap | undefined;
      return [user?.get('fullName'), user?.get('account')].some((name) => name?.toLowerCase().includes(text));
    })
    .take(SEARCH_LIMIT),
);

export const departmentUserSelectors = {
  ...groupMemberSelectors,
  searchUserIds: (state: RootState, listKey: string) => {
    const text = ((getSearchKey(state, listKey) as string | undefined) ?? '').toLowerCase();
    return searchMembers(groupMemberSelectors.getItemIds(state, listKey), usersSelector.getAll(state), text);
  },
};

export const configDeptThread = 'departmentThread';

/** The conversation of each department, and which department is chosen. */
export const departmentThreadSelectors = {
  getAll: (state: RootState) => state.get(configDeptThread) as PersistentMap,
  getThreadId: (state: RootState, departmentId: Id) => state.getIn([configDeptThread, departmentId]) as Id | undefined,
  getDepartmentSelected: (state: RootState) => state.getIn([configDeptThread, 'departmentSelected']) as Id,
};
