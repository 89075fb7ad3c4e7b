import { listSliceSelectors } from '../../base/edgeState';
import { webAddress } from '../../base/links';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';

/** The cover pictures of users; the first one is shown. */
export const coversSelector = bindSelectors(
  {
    ...listSliceSelectors,
    getUrl: (covers: PersistentMap, userId: Id) => {
      const first = listSliceSelectors.getItemIds(covers, userId).first();
      return first && webAddress(listSliceSelectors.getItemField(covers, userId, first, 'url'));
    },
  },
  [stateKeys.HasCover],
);
