import { MODIFY_STATE_BEFORE } from '../../base/ActionConstants';
import { edgeApi, objectApi } from '../../base/actions';
import { xHeader } from '../../base/conditions';
import { toPersistent } from '../../base/persistent';
import { isNumeric, requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import * as api from '../api';
import { userDepartmentIdsSelector } from '../selectors';
import { departmentChildSelectors, hasDepartmentSelectors } from '../selectors/departments';
import { groupMemberSelectors } from '../selectors/members';

const inCompany = () => ({ selector: hasDepartmentSelectors, mainStateKey: stateKeys.HasDepartment });

export const companyDepartmentUiAction = {
  add: (parentId: Id, offlineId: Id, body: unknown) => {
    requireArguments('companyDepartmentUiAction::add', { parentId: isNumeric(parentId), body });
    return objectApi.postUi(body, {
      ...inCompany(),
      offlineId,
      parentId,
      api: api.departmentsApi,
      actionKey: 'companyDepartmentUiAction.createDepartments',
    });
  },
  getList: (
    companyId: Id,
    getType?: GetListType,
    extra?: ActionCondition,
    fetchIsSuccess?: ActionCondition['fetchIsSuccess'],
    searchKey?: string,
    params: object = {},
  ) => {
    requireArguments('companyDepartmentUiAction::getList', { companyId });
    return objectApi.getListUi({ ...params }, {
      ...inCompany(),
      searchKey,
      getType,
      parentId: companyId,
      api: api.departmentsApi,
      fetchIsSuccess,
      actionKey: 'companyDepartmentUiAction.getDepartments',
      ...extra,
    });
  },
  updateExpanded: (departmentExpanded: unknown, companyId: Id) => {
    requireArguments('companyDepartmentUiAction::updateExpanded', { departmentExpanded, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(departmentExpanded, {
      ...inCompany(),
      parentId: companyId,
      api: api.departmentExpandedApi,
      stateKey: stateKeys.HasDepartment,
      modifyStateType: MODIFY_STATE_BEFORE,
    });
  },
  updateOrder: (departmentId: Id, body: unknown, meId: Id, companyId: Id) => {
    requireArguments('companyDepartmentUiAction::updateOrder', { departmentId, body, meId, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(body, {
      ...inCompany(),
      parentId: departmentId,
      api: api.groupOrderApi,
      searchKey: companyId,
      stateKey: stateKeys.HasDepartment,
      modifyStateType: MODIFY_STATE_BEFORE,
      ...xHeader({ 'object-id': companyId }),
    });
  },
};

export const userDeparmentUi = {
  get: (
    parentId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
  ) => {
    requireArguments('userDeparmentUi::get', { parentId });
    return objectApi.getListUi({ ...params }, {
      searchKey,
      getType,
      parentId,
      selector: userDepartmentIdsSelector,
      api: api.userDepartmentsObjectsApi,
      fetchIsFinished,
      mainStateKey: stateKeys.userDepartmentIds,
      actionKey: 'userDeparmentUi.get',
    });
  },
  putList: (parentId: Id, data: unknown) => {
    requireArguments('userDeparmentUi::putList', { parentId, data });
    return edgeApi.putListUi(data, {
      parentId,
      selector: userDepartmentIdsSelector,
      api: api.userDepartmentsEdgesApi,
      stateKey: stateKeys.userDepartmentIds,
      mainStateKey: stateKeys.userDepartmentIds,
      actionKey: 'userDepartmentUiAction.updateRoleUser',
    });
  },
};

const inDepartment = (parentId: Id) => ({ parentId, selector: groupMemberSelectors, stateKey: stateKeys.departmentUserIds });

/** Takes one user in, whose place the data tells: `{ positionId, jobTitleId }`. */
const takeIn = (creator: string) => (departmentId: Id, id: Id, data: unknown) => {
  requireArguments(`departmentUserUiAction::${creator}`, { departmentId, id, data });
  return edgeApi.postUi(data, { ...inDepartment(departmentId), id, api: api.departmentUserEdgeApi });
};

export const departmentUserUiAction = {
  getList: (
    departmentId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
    extra?: ActionCondition,
  ) => {
    requireArguments('departmentUserUiAction::getList', { departmentId });
    return objectApi.getListUi({ ...params }, {
      searchKey,
      getType,
      parentId: departmentId,
      selector: groupMemberSelectors,
      api: api.departmentUsersObjectsApi,
      fetchIsFinished,
      mainStateKey: stateKeys.departmentUserIds,
      actionKey: 'departmentUserUiAction.getList',
      ...extra,
    });
  },
  postList: (departmentId: Id, dept: unknown, fetchIsSuccess?: ActionCondition['fetchIsSuccess']) => {
    requireArguments('departmentUserUiAction::postList', { departmentId, dept });
    return edgeApi.postListUi(dept, {
      ...inDepartment(departmentId),
      api: api.departmentUsersEdgesApi,
      mainStateKey: stateKeys.departmentUserIds,
      fetchIsSuccess,
    });
  },
  putList: (id: Id, HasUser: unknown) => {
    requireArguments('departmentUserUiAction::putList', { id, HasUser });
    return edgeApi.putListUi(HasUser, {
      ...inDepartment(id),
      api: api.departmentUserEdgesApi,
      mainStateKey: stateKeys.departmentUserIds,
      actionKey: 'departmentUserUiAction.putList',
    });
  },
  post: takeIn('post'),
  put: takeIn('put'),
  remove: (departmentId: Id, id: Id) => {
    requireArguments('departmentUserUiAction::remove', { departmentId, id });
    return edgeApi.removeUi(undefined, {
      ...inDepartment(departmentId),
      id,
      api: api.departmentUserEdgeApi,
      actionKey: 'departmentUserUiAction.removeUser',
    });
  },
};

export const getDepartmentChild = (companyId: Id, extra?: ActionCondition) => {
  requireArguments('getDepartmentChild', { companyId });
  return objectApi.getListUi(undefined, {
    ...extra,
    parentId: companyId,
    selector: departmentChildSelectors,
    api: api.getDepartmentChildApi,
    mainStateKey: stateKeys.departmentChilds,
    actionKey: 'getDepartmentChildAction',
  });
};

export const updateDepartmentChild = (companyId: Id, tree: unknown) => {
  requireArguments('updateDepartmentChild', { companyId });
  return edgeApi.putListUi({ [stateKeys.departmentChilds]: tree }, {
    parentId: companyId,
    selector: departmentChildSelectors,
    api: api.putDepartmentChildApi,
    stateKey: stateKeys.departmentChilds,
    mainStateKey: stateKeys.departmentChilds,
  });
};

/** Gives a user a place in a department; the body of `departmentUserUiAction.putList`. */
export const departmentUserRolePayload = (userId: Id, departmentId: Id, positionId: unknown, jobTitleId: unknown) =>
  toPersistent({
    [stateKeys.departmentUserIds]: {
      [departmentId]: { itemIds: [userId], items: { [userId]: { data: { userId, jobTitleId, positionId } } } },
    },
  });
