import { listSliceSelectors } from '../../base/edgeState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';

/** The cover pictures of users; the first one is shown. */
export const coversSelector = bindSelectors(
  {
    ...listSliceSelectors,
    getUrl: (covers: PersistentMap, userId: Id) => {
      const first = listSliceSelectors.getItemIds(covers, userId).first();
      return first && (listSliceSelectors.getItemField(covers, userId, first, 'url') as string | undefined);
    },
  },
  [stateKeys.HasCover],
);
