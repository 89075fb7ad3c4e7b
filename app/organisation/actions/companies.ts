import { objectApi } from '../../base/actions';
import { GET_LIST_TYPE } from '../../base/constants';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { companiesApi } from '../api';
import { hasCompanySelectors } from '../selectors/lists';

export const COMPANY = {
  /** Tells of companies that the user doesn't belong to. */
  ADD_PUBLIC: 'ADD_COMPANY_PUBLIC',
  // For other clients; nothing here listens.
  ADD_NEW: 'ADD_NEW_COMPANY',
};

export const userCompanyUiAction = {
  getList: (
    authorId: Id,
    getType: GetListType = GET_LIST_TYPE.FIRST,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
    options?: ActionCondition,
  ) => {
    requireArguments('companyUi::get', { authorId });
    return objectApi.getListUi({ ...params }, {
      parentId: authorId,
      searchKey,
      getType,
      mainStateKey: stateKeys.userCompanyIds,
      selector: hasCompanySelectors,
      api: companiesApi,
      fetchIsFinished,
      actionKey: 'userCompanyUiAction.getCompanies',
      ...options,
    });
  },
  add: (authorId: Id, offlineId: Id, body: unknown) => {
    requireArguments('userCompanyUiAction::add', { authorId, body });
    return objectApi.postUi(body, {
      offlineId,
      parentId: authorId,
      mainStateKey: stateKeys.userCompanyIds,
      selector: hasCompanySelectors,
      api: companiesApi,
      actionKey: 'userCompanyUiAction.add',
    });
  },
};
