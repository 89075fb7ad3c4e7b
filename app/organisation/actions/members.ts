import { objectApi } from '../../base/actions';
import { GET_LIST_TYPE } from '../../base/constants';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id } from '../../base/types';
import { groupUserObjectsApi } from '../api';
import { groupMemberSelectors } from '../selectors/members';

export const GROUP_USER_ACTION = { GET_LIST: 'GROUP_USER_UI_ACTION_GET_LIST', DELETE: 'GROUP_USER_UI_ACTION_DELETE' };

/** Asks for people of one role, and not for the departments that are members as well. */
export const getSearchParamMember = (role: string) => ({ type: 'user', role, limit: 10 });

export const groupUserUiAction = {
  getList: (
    groupId: Id,
    role: string,
    callback?: unknown,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    params?: object,
    extra?: ActionCondition,
  ) => {
    requireArguments('groupUserUiAction::getList', { groupId, role });
    return objectApi.getListUi({ ...getSearchParamMember(role), ...params }, {
      parentId: groupId,
      searchKey: groupId,
      getType: GET_LIST_TYPE.OLDER,
      mainStateKey: stateKeys.HasUser,
      api: groupUserObjectsApi,
      selector: groupMemberSelectors,
      fetchIsFinished,
      callback,
      actionKey: GROUP_USER_ACTION.GET_LIST,
      ...extra,
    });
  },
};
