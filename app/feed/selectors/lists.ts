import { listSliceSelectors } from '../../base/edgeState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';

const pins = bindSelectors(listSliceSelectors, [stateKeys.HasPin]);

/** The entries that each group has pinned, the latest first. */
export const hasPinSelector = {
  ...pins,
  isPinned: (state: RootState, groupId: Id, entryId: Id) => pins.getItemIds(state, groupId).has(entryId),
};

/** The earlier versions of an entry or a comment. */
export const hasVersionSelector = bindSelectors(listSliceSelectors, [stateKeys.hasVersion]);
/** Who has seen an entry. */
export const hasSeenSelector = bindSelectors(listSliceSelectors, [stateKeys.HasSeen]);

const saves = bindSelectors(listSliceSelectors, [stateKeys.HasSaves]);

/** What each collection holds. */
export const hasSavesSelector = {
  ...saves,
  getObjectType: (state: RootState, collectionId: Id, itemId: Id) => saves.getItemField(state, collectionId, itemId, 'objectType'),
  getThreadId: (state: RootState, collectionId: Id, itemId: Id) => saves.getItemField(state, collectionId, itemId, 'threadId'),
  getItemIdsBySection: saves.getItemIds,
};
