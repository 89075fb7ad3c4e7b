import { objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { feedbackPointSampleApi } from '../api/feedbackPointSample';
import { hasFeedbackPointSelectors } from '../selectors';

/** One leaders' edition shows a fixed list of reports instead of asking for them. */
export const feedbackPointUiAction = {
  getList: (meId: Id, getType?: GetListType, fetchIsFinished?: ActionCondition['fetchIsFinished'], searchKey?: string, params: object = { limit: 10 }) => {
    requireArguments('feedbackPointUiAction::getList', { meId });
    return objectApi.getListUi({ ...params }, {
      parentId: meId,
      selector: hasFeedbackPointSelectors,
      api: feedbackPointSampleApi,
      fetchIsFinished,
      getType,
      searchKey,
      actionKey: 'feedbackPoint.getList',
      mainStateKey: 'HasFeedbackPoint',
    });
  },
};
