import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { convert, mergeDeepOverwriteLists } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { AUDIENCE } from '../actions/audience';

const merge = (state: PersistentMap, added: unknown) => mergeDeepOverwriteLists(state, convert(added ?? {})) as PersistentMap;

export const audienceReducers = {
  [stateKeys.Audience]: createObjectKeyReducer(
    stateKeys.Audience,
    createReducer<PersistentMap>(Map(), { [AUDIENCE.ADD_DEFAULT]: (state, { payload }) => merge(state, payload.Audience) }),
  ),
  [stateKeys.HasAudience]: createEdgeKeyReducer(
    stateKeys.HasAudience,
    createReducer<PersistentMap>(Map(), { [AUDIENCE.ADD_TEMPLATE]: (state, { payload }) => merge(state, payload.HasAudience) }),
  ),
};
