import { Map } from 'immutable';
import { createObjectKeyReducer } from '../../base/objectState';
import { toMap } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { COMPANY } from '../actions/companies';

export const companyReducer = createObjectKeyReducer(
  stateKeys.companies,
  createReducer<PersistentMap>(Map(), {
    [COMPANY.ADD_PUBLIC]: (state, { payload }) => state.merge(toMap(payload.Company)),
  }),
);
