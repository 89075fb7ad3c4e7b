import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';

export const entrySelector = bindSelectors(objectSelectors, [stateKeys.Entry]);
export const hasEntrySelector = bindSelectors(listSliceSelectors, [stateKeys.HasEntry]);
export const inFeedSelector = bindSelectors(listSliceSelectors, [stateKeys.inFeed]);
