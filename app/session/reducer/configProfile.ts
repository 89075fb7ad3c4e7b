import { convert } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { CONFIG_PROFILE } from '../actions';
import { profileDefaults } from '../profileDefaults';

export const configProfileReducer = createReducer(convert(profileDefaults) as PersistentMap, {
  [CONFIG_PROFILE.UPDATE]: (state, { payload }) =>
    payload.configProfile ? state.merge(convert(payload.configProfile) as PersistentMap) : state,
});
