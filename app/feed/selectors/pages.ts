import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { getCompanyId } from '../../session/selectors';

/** Where a page's entries are listed, those that wait for approval among them. */
export const getPageKey = (state: RootState, pageId: Id) => `${pageId}_${getCompanyId(state)}`;

export const followUserSelector = bindSelectors(listSliceSelectors, [stateKeys.FollowUser]);
export const followBySelector = bindSelectors(listSliceSelectors, [stateKeys.FollowBy]);
export const unapprovalStatusSelector = bindSelectors(listSliceSelectors, [stateKeys.HasUnapprovalStatus]);
export const pendingEntrySelector = bindSelectors(
  { ...listSliceSelectors, totalPending: listSliceSelectors.getTotal },
  [stateKeys.HasUnapprovalStatus],
);

/** How many entries wait on a page: under its owner's id, in a list whose one item is the owner. */
export const unapprovalCountSelector = bindSelectors(
  {
    ...listSliceSelectors,
    getCount: (counts: PersistentMap, userId: Id) =>
      listSliceSelectors.getItemField(counts, userId, userId, 'unapproval_count') as number | undefined,
  },
  [stateKeys.MypageUnApprovalCount],
);

export const isFollowUserSelector = bindSelectors(
  {
    ...objectSelectors,
    getFollow: (follows: PersistentMap, userId: Id) => objectSelectors.getField(follows, userId, 'followed') as boolean | undefined,
  },
  [stateKeys.IsFollowUser],
);
