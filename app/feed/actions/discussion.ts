import { createActionNoAppID, objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id, PersistentMap } from '../../base/types';
import type { AttachmentMap } from '../../messenger/types';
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

export const DISCUSSION_SEND_COMMENT = 'DISCUSSION_SEND_COMMENT';

export interface DiscussionComment {
  /** The entry. */
  threadId: Id;
  content?: string;
  files?: AttachmentMap;
  /** The message that the comment answers. */
  quote?: PersistentMap | '';
  fromMobile?: boolean;
}

/** Comments on an entry that is shown as a conversation. */
export const sendDiscussionComment = (comment: DiscussionComment) => createActionNoAppID(DISCUSSION_SEND_COMMENT, comment);
