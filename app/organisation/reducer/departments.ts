import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { mergeDeepOverwriteLists, toMap } from '../../base/persistent';
import { chainReducers, createReducer, type Handler } from '../../base/reducer';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { DEPARTMENT, DEPARTMENT_THREAD, DEPT_CHILD, GROUP_DEPARTMENT, USER_DEPARTMENT } from '../actions/departments';

const BRINGS_DEPARTMENTS = ['userDeparmentUi.get', 'companyDepartmentUiAction.getDepartments'];

/** The names from the top down; ancestors that are not known yet are left out. */
function pathOf(departments: PersistentMap, departmentId: Id): string {
  const names: string[] = [];
  const seen = new Set<Id>();
  let id = departmentId;
  while (!seen.has(id)) {
    seen.add(id);
    const data = departments.getIn([id, 'data']) as PersistentMap | undefined;
    if (!data?.get('name')) break;
    names.unshift(data.get('name'));
    id = String(data.get('parentId'));
  }
  return names.join('/');
}

const fillPaths: Handler<PersistentMap> = (departments, { original }) => {
  if (!BRINGS_DEPARTMENTS.includes(original?.condition?.actionKey ?? '')) return departments;
  return departments.map((department: PersistentMap, id) =>
    department.getIn(['data', 'fullNamePath'])
      ? department
      : department.setIn(['data', 'fullNamePath'], pathOf(departments, (department.getIn(['data', 'id']) ?? id) as Id)),
  );
};

export const departmentReducer = chainReducers(
  createObjectKeyReducer(stateKeys.departments),
  createReducer<PersistentMap>(Map(), {
    [DEPARTMENT.ADD]: (state, { payload }) => state.merge(toMap(payload.object?.Department)),
    [OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS]: fillPaths,
  }),
);

export const hasDepartmentReducer = createEdgeKeyReducer(
  stateKeys.HasDepartment,
  createReducer<PersistentMap>(Map(), {
    [GROUP_DEPARTMENT.REMOVE_MEMBERS]: (state, { payload }) => state.delete(payload.groupId),
  }),
);

export const departmentChildReducer = createEdgeKeyReducer(
  stateKeys.departmentChilds,
  createReducer<PersistentMap>(Map(), {
    [DEPT_CHILD.ADD_LIST]: (state, { payload }) => state.set(payload.parentId, payload.hasDepartmentChild ?? Map()),
    [DEPT_CHILD.UPDATE_DEPARTMENT_EXPENDED_KEYS]: (state, { payload }) =>
      mergeDeepOverwriteLists(state, toMap(payload.deptExpanded?.departmentChilds)) as PersistentMap,
  }),
);

export const hasUserDepartmentReducer = createEdgeKeyReducer(
  stateKeys.userDepartmentIds,
  createReducer<PersistentMap>(Map(), {
    [USER_DEPARTMENT.DELETE_ROLE_USER]: (state, { payload: { userId, departmentId } }) =>
      state.has(userId)
        ? state.update(userId, (memberships: PersistentMap) =>
            memberships
              .update('itemIds', OrderedSet(), (ids) => (ids as OrderedSet<Id>).delete(departmentId))
              .update('items', Map(), (items) =>
                (items as PersistentMap).filter((item) => item.getIn(['data', 'departmentId']) !== departmentId),
              ),
          )
        : state,
    [USER_DEPARTMENT.UPDATE_USER]: (state, { payload: { userId, departmentId, data } }) => {
      const item = toMap(data).getIn([departmentId, 'items', userId]) as PersistentMap | undefined;
      if (!item) return state;
      const place = item.setIn(['data', 'departmentId'], departmentId);
      return state
        .updateIn([userId, 'itemIds'], OrderedSet(), (ids) => (ids as OrderedSet<Id>).add(departmentId))
        .updateIn([userId, 'items', departmentId], (current) => (current ? mergeDeepOverwriteLists(current, place) : place));
    },
  }),
);

export const departmentThreadReducer = createReducer<PersistentMap>(Map({ departmentSelected: '' }), {
  [DEPARTMENT_THREAD.UPDATE]: (state, { payload }) => state.set(payload.departmentId, payload.threadId),
  [DEPARTMENT_THREAD.DEPARTMENT_SELECTED]: (state, { payload }) => state.set('departmentSelected', payload),
});
