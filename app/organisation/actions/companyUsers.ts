import { createActionNoAppID, edgeApi, objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id, Resource } from '../../base/types';
import { userApi } from '../api';
import * as api from '../api';
import { usersSelector } from '../selectors';
import { groupMemberSelectors } from '../selectors/members';
import { userLockSelectors } from '../selectors/lists';

export const DEPARTMENT_USER = {
  ADD_HAS_USER: 'ADD_HAS_USER',
  CLEAR_USER_SEARCH: 'CLEAR_USER_SEARCH',
  // For other clients; nothing here listens.
  UPDATE_ROLE_USER: 'DEPARTMENT_USER_UPDATE_ROLE',
  CLEAR_HAS_USER_SEARCH: 'CLEAR_HAS_USER_SEARCH',
};

/** What was found last among a company's users. */
export const departmentUser = {
  addHasUser: (companyId: Id, ids: Iterable<Id> | undefined) =>
    createActionNoAppID(DEPARTMENT_USER.ADD_HAS_USER, { companyId, ids }),
  clearUserSearch: () => createActionNoAppID(DEPARTMENT_USER.CLEAR_USER_SEARCH),
  // For other clients; nothing here listens.
  updateRoleUser: (userId: Id, data: unknown) => createActionNoAppID(DEPARTMENT_USER.UPDATE_ROLE_USER, { userId, data }),
  clearHasUserSearch: (companyId: Id) => createActionNoAppID(DEPARTMENT_USER.CLEAR_HAS_USER_SEARCH, { companyId }),
};

type ListArguments = [
  companyId: Id,
  getType?: GetListType,
  fetchIsSuccess?: ActionCondition['fetchIsSuccess'],
  searchKey?: string,
  params?: object,
];

const usersOf = { selector: groupMemberSelectors, mainStateKey: stateKeys.companyUserIds };

function listIntent(resource: Resource, [parentId, getType, fetchIsSuccess, searchKey, params]: ListArguments, more: ActionCondition) {
  return objectApi.getListUi({ ...params }, { searchKey, parentId, getType, fetchIsSuccess, api: resource, ...more });
}

export const companyUserUiAction = {
  getList: (...list: ListArguments) => {
    requireArguments('companyUserUiAction::getList', { companyId: list[0] });
    return listIntent(api.companyUsersApi, list, { ...usersOf, actionKey: 'companyUserUiAction.getList' });
  },
  getUserSearch: (...list: ListArguments) => {
    requireArguments('companyUserUiAction::getUserSearch', { authorId: list[0] });
    return listIntent(api.companyUsersApi, list, usersOf);
  },
  getListSearch: (...list: ListArguments) => {
    requireArguments('companyUserUiAction::getListSearch', { companyId: list[0] });
    return listIntent(api.companyUsersSearchApi, list, usersOf);
  },
  getListLock: (...list: ListArguments) => {
    requireArguments('companyUserUiAction::getListLock', { companyId: list[0] });
    return listIntent(api.companyUserLocksApi, list, {
      selector: userLockSelectors,
      mainStateKey: stateKeys.HasUserLock,
    });
  },
  addUsers: (companyId: Id, offlineId: Id, body: object = {}, fetchIsSuccess?: ActionCondition['fetchIsSuccess']) => {
    requireArguments('companyUserUiAction::addUsers', { companyId });
    return objectApi.postUi(body, {
      offlineId,
      parentId: companyId,
      selector: groupMemberSelectors,
      api: api.companyUsersApi,
      actionKey: 'companyUserUiAction.addUsers',
      fetchIsSuccess,
    });
  },
  editUser: (userId: Id, user: unknown, fetchIsSuccess?: ActionCondition['fetchIsSuccess']) => {
    requireArguments('companyUserUiAction::edit', { user });
    return objectApi.putUi(user, {
      id: userId,
      selector: usersSelector,
      api: userApi,
      stateKey: stateKeys.users,
      fetchIsSuccess,
    });
  },
  lockUser: (companyId: Id, userId: Id) => {
    requireArguments('companyUserUiAction::lockUser', { companyId, userId });
    return edgeApi.removeUi(undefined, {
      parentId: companyId,
      id: userId,
      selector: groupMemberSelectors,
      api: api.companyUsersEdgeApi,
      stateKey: stateKeys.companyUserIds,
      actionKey: 'companyUserUiAction.lock',
    });
  },
  unlockUser: (companyId: Id, userId: Id) => {
    requireArguments('companyUserUiAction::unlockUser', { companyId, userId });
    return edgeApi.removeUi(undefined, {
      parentId: companyId,
      id: userId,
      selector: userLockSelectors,
      api: api.companyRestoreUsersEdgeApi,
      stateKey: stateKeys.HasUserLock,
      actionKey: 'companyUserUiAction.unlock',
    });
  },
};
