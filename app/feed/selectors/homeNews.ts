import { listSliceSelectors } from '../../base/edgeState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';

export const hasHomeEntriesSelector = bindSelectors(listSliceSelectors, [stateKeys.HasHomeEntries]);
export const hasHomeCategoriesSelector = bindSelectors(listSliceSelectors, [stateKeys.HasHomeCategories]);
