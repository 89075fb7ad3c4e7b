import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';

export const appSelectors = bindSelectors(objectSelectors, [stateKeys.App]);
export const hasAppSelectors = bindSelectors(listSliceSelectors, [stateKeys.HasApp]);
export const hasCompanySelectors = bindSelectors(listSliceSelectors, [stateKeys.userCompanyIds]);
export const userLockSelectors = bindSelectors(listSliceSelectors, [stateKeys.HasUserLock]);
