import { Map, OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import { EDGE_API } from '../../base/actions';
import { ACTION_TYPE, GET_LIST_TYPE } from '../../base/constants';
import { edgeActions } from '../../base/edgeActions';
import { listSliceSelectors } from '../../base/edgeState';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { toPersistent } from '../../base/persistent';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { EDGE_PUT_LIST, OBJECT_GET_LIST, stateWhenAsked } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, Id, NormalisedPayload, PersistentMap, ResultAction, RootState, StoreAction } from '../../base/types';
import { getCompanyId, getMeId } from '../../session/selectors';
import {
  companyDepartmentUiAction,
  DEPARTMENT,
  DEPARTMENT_UI,
  departmentUserRolePayload,
  departmentUserUiAction,
  deptChild,
  groupTreeExpandedPayload,
  updateDepartmentChild,
  userDepartment,
  type Expansion,
  type NodeMove,
  type UserMove,
} from '../actions';
import { departmentChildSelectors, groupMemberSelectors, userDepartmentIdsSelector } from '../selectors';

const watchMemberSearch = watchEach('SEARCH_MEMBER_GET_DEPARTMENT', function* loadDepartments() {
  const companyId = yield* read(getCompanyId);
  if (companyId) yield put(companyDepartmentUiAction.getList(companyId, GET_LIST_TYPE.NEWER, { readsAnew: true }));
});

const watchUserMove = watchEach(DEPARTMENT.MOVE, function* moveUsers({ payload }: StoreAction<UserMove>) {
  const { userIds, fromDeptId, toDeptId } = payload;
  // Read first: their places are gone once the server has removed them.
  const state: RootState = yield select();
  for (const userId of userIds) yield put(departmentUserUiAction.remove(fromDeptId, userId));
  for (const userId of userIds) {
    const place = (field: string) => groupMemberSelectors.getItemField(state, fromDeptId, userId, field);
    for (const target of toDeptId) {
      if (groupMemberSelectors.getItemIds(state, target).has(userId)) continue;
      const body = departmentUserRolePayload(userId, target, place('positionId'), place('jobTitleId'));
      yield put(departmentUserUiAction.putList(target, body));
    }
  }
});

const watchUserRemoved = watchEach(
  resultOf(EDGE_API.DELETE.SUCCESS, 'departmentUserUiAction.removeUser'),
  function* endMembership({ original: { condition } }: ResultAction) {
    yield put(userDepartment.deleteRoleUser(condition.id!, condition.parentId!));
  },
);

/** The generic layer only writes down their places; the lists at hand have to take the new people in. */
const watchUserPlaced = watchEach(
  resultOf(EDGE_PUT_LIST.AFTER_UPDATE_STATE_UI, 'departmentUserUiAction.putList'),
  function* listPlaced({ original: { payload, condition } }: ResultAction<unknown, NormalisedPayload>) {
    const departmentId = condition.parentId!;
    const { departmentUserIds: listKey } = stateKeys;
    const members = payload[listKey] as PersistentMap;
    const placed = listSliceSelectors.getItemIds(members, departmentId);
    const state: RootState = yield select();
    const listed = groupMemberSelectors.getInfo(state, departmentId, 'itemIds') as OrderedSet<Id> | undefined;
    if (listed && !placed.isSubset(listed)) {
      yield put(edgeActions.addList(GET_LIST_TYPE.NEWER, ACTION_TYPE.POST, members, listKey, undefined, listKey));
    }
    // One place alone would pass for all that a user has.
    const isKnown = (userId: Id) => userDepartmentIdsSelector.getSelf(state).has(userId);
    for (const userId of placed.filter(isKnown)) yield put(userDepartment.updateUser(userId, departmentId, members));
  },
);

export const SearchDepartmentSaga = startWatchers(watchMemberSearch, watchUserMove, watchUserRemoved, watchUserPlaced);

/** An id that stands later in the list moves up to the position; one that stands before it stays. */
export function insertItemId(children = OrderedSet<Id>(), id: Id, position = 0): OrderedSet<Id> {
  return children.take(position).add(id).union(children.skip(position));
}

export const departmentOrderBody = (companyId: Id, nodeId: Id, parentId: Id, order: number) => ({
  [stateKeys.HasDepartment]: { [companyId]: { items: { [nodeId]: { data: { order } } } } },
  [stateKeys.departments]: { [nodeId]: { data: { parentId } } },
});

const treeKeyOf = (state: RootState, companyId = getCompanyId(state)) => `${getMeId(state)}_${companyId}`;

const watchNodeMove = watchEach(DEPARTMENT_UI.MOVE, function* moveNode({ payload }: StoreAction<NodeMove>) {
  const { nodeId, nextParentId, order, prevParentId } = payload;
  const state: RootState = yield select();
  const companyId = getCompanyId(state);
  const moved = departmentChildSelectors
    .get(state, treeKeyOf(state))
    .updateIn([prevParentId, 'itemIds'], (ids) => (ids as OrderedSet<Id> | undefined)?.delete(nodeId))
    .updateIn([nextParentId, 'itemIds'], (ids) => insertItemId(ids as OrderedSet<Id> | undefined, nodeId, order)) as PersistentMap;
  const body = departmentOrderBody(companyId, nodeId, nextParentId, order);
  yield put(companyDepartmentUiAction.updateOrder(nodeId, toPersistent(body), getMeId(state), companyId));
  yield put(updateDepartmentChild(companyId, moved));
  yield put(deptChild.addList(treeKeyOf(state), moved));
});

export const watchExpandedDepartment = watchEach(
  DEPARTMENT_UI.EXPANDED,
  function* expandNodes({ payload: { groupIds, expanded } }: StoreAction<Expansion>): SagaIterator {
    if (expanded === undefined || groupIds.length === 0) return;
    const companyId = yield* read(getCompanyId);
    const body = groupTreeExpandedPayload(companyId, groupIds, expanded, stateKeys.HasDepartment);
    yield put(companyDepartmentUiAction.updateExpanded(body, companyId));
  },
);

const watchTree = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, 'getDepartmentChildAction'),
  function* fileTree({ payload, original }: ResultAction<DecodedAnswer>) {
    const companyId = original.condition.parentId!;
    const treeKey = treeKeyOf(stateWhenAsked(original), companyId);
    if (payload?.status !== 204) yield put(deptChild.addList(treeKey, payload?.[stateKeys.departmentChilds] ?? Map()));
    yield put(companyDepartmentUiAction.getList(companyId, GET_LIST_TYPE.FIRST, { readsAnew: true }));
  },
);

export const DepartmentSaga = startWatchers(watchNodeMove, watchExpandedDepartment, watchTree);

/** The conversations of a tablet keep the same nodes open, and tell the server on their own. */
export const messengerTabletSaga = startWatchers(watchExpandedDepartment);
