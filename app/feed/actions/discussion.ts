import { objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id } from '../../base/types';
import { GROUP_UI_ACTION } from '../../organisation/actions';
import { commentsApi } from '../api';
import { hasCommentSelectors } from '../selectors';

/** The comments of a group itself. */
export function getListDiscussion(
  parentId: Id,
  getType?: GetListType,
  fetchIsFinished?: ActionCondition['fetchIsFinished'],
  params: object = { limit: 15 },
  _searchKey?: string,
  options?: ActionCondition,
) {
  requireArguments('groupUiAction::getListDiscussion', { parentId });
  return objectApi.getListUi({ ...params }, {
    parentId,
    getType,
    fetchIsFinished,
    selector: hasCommentSelectors,
    api: commentsApi,
    mainStateKey: stateKeys.HasComment,
    actionKey: GROUP_UI_ACTION.GET_LIST_DISCUSSION,
    ...options,
  });
}
