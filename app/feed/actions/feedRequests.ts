import { objectApi } from '../../base/actions';
import { withPermissions } from '../../base/conditions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { feedsApi } from '../api';
import { inFeedSelector } from '../selectors';

export const feedUiAction = {
  /** `params` names the company, whose part of the feed is wanted. */
  getList: (
    feedId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: { limit?: number; companyId?: Id } = { limit: 10 },
  ) => {
    requireArguments('feedUi::getList', { feedId });
    return objectApi.getListUi({ ...params }, {
      searchKey,
      parentId: feedId,
      getType,
      fetchIsFinished,
      selector: inFeedSelector,
      api: feedsApi,
      mainStateKey: stateKeys.inFeed,
      ...withPermissions(`${feedId}_${params.companyId}_feed`),
      actionKey: 'feedUiAction.getList',
    });
  },
};
