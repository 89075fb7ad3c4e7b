import { objectApi } from '../../base/actions';
import { withPermissions, xHeader } from '../../base/conditions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { settings } from '../../settings';
import { feedsApi } from '../api';
import { inFeedSelector } from '../selectors';

interface FeedParams {
  limit?: number;
  /** The company whose part of the feed is wanted. */
  companyId?: Id;
}

function readFeed(feedId: Id, params: FeedParams, condition: ActionCondition) {
  requireArguments('feedUi::getList', { feedId });
  return objectApi.getListUi({ ...params }, {
    parentId: feedId,
    selector: inFeedSelector,
    api: feedsApi,
    mainStateKey: stateKeys.inFeed,
    ...withPermissions(`${feedId}_${params.companyId}_feed`),
    actionKey: 'feedUiAction.getList',
    ...condition,
  });
}

type FinishedCallback = ActionCondition['fetchIsFinished'];

export const feedUiAction = {
  getList: (
    feedId: Id, getType?: GetListType, fetchIsFinished?: FinishedCallback, searchKey?: string, params: FeedParams = { limit: 10 },
  ) =>
    readFeed(feedId, params, { getType, fetchIsFinished, searchKey }),
  /** The deployment's own feed, wherever it is asked from. */
  getListByAppId: (
    feedId: Id, getType?: GetListType, fetchIsFinished?: FinishedCallback, _searchKey?: string, params: FeedParams = { limit: 10 },
  ) => {
    const { appId, companyId, listId } = settings.feed;
    const searchKey = `${feedId}_${listId}`;
    return readFeed(feedId, { companyId, ...params }, { getType, fetchIsFinished, searchKey, ...xHeader({ appId, companyId }) });
  },
};
