import { Map, OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import { GET_LIST_TYPE } from '../../base/constants';
import { startWatchers, watchEach, watchInTurn } from '../../base/keepAlive';
import { toPersistent } from '../../base/persistent';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, Id, PersistentMap, ResultAction, RootState, StoreAction } from '../../base/types';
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
  type Expansion,
  type NodeMove,
  type UserMove,
} from '../actions';
import { departmentChildSelectors, groupMemberSelectors } from '../selectors';

const watchMemberSearch = watchEach('SEARCH_MEMBER_GET_DEPARTMENT', function* loadDepartments() {
  const companyId: Id = yield select(getCompanyId);
  if (companyId) yield put(companyDepartmentUiAction.getList(companyId, GET_LIST_TYPE.NEWER));
});

const watchUserMove = watchInTurn(DEPARTMENT.MOVE, function* moveUsers({ payload }: StoreAction<UserMove>) {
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

export const SearchDepartmentSaga = startWatchers(watchMemberSearch, watchUserMove);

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
    const companyId: Id = yield select(getCompanyId);
    const body = groupTreeExpandedPayload(companyId, groupIds, expanded, stateKeys.HasDepartment);
    yield put(companyDepartmentUiAction.updateExpanded(body, companyId));
  },
);

const watchTree = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, 'getDepartmentChildAction'),
  function* fileTree({ payload, original }: ResultAction<DecodedAnswer>) {
    const companyId = original.condition.parentId!;
    const treeKey = treeKeyOf(yield select(), companyId);
    if (payload?.status !== 204) yield put(deptChild.addList(treeKey, payload?.[stateKeys.departmentChilds] ?? Map()));
    yield put(companyDepartmentUiAction.getList(companyId, GET_LIST_TYPE.FIRST));
  },
);

export const DepartmentSaga = startWatchers(watchNodeMove, watchExpandedDepartment, watchTree);

/** The conversations of a tablet keep the same nodes open, and tell the server on their own. */
export const messengerTabletSaga = startWatchers(watchExpandedDepartment);
