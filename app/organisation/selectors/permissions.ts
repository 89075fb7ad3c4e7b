import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';

/** What the signed-in user may do with groups, entries and the like, by the list that they are in. */
export const hasPermissionsSelectors = bindSelectors(listSliceSelectors, [stateKeys.HasPermissions]);
export const permissionObjectSelectors = bindSelectors(objectSelectors, [stateKeys.HasPermissions]);
