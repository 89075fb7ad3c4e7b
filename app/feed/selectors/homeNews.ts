import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';

export const hasHomeEntriesSelector = bindSelectors(listSliceSelectors, [stateKeys.HasHomeEntries]);
export const hasHomeCategoriesSelector = bindSelectors(listSliceSelectors, [stateKeys.HasHomeCategories]);

/** The articles themselves. */
export const homeEntriesSelector = bindSelectors(objectSelectors, [stateKeys.HomeEntry]);
