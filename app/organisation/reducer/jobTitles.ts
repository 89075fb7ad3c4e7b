import { Map } from 'immutable';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { JOBTITLE } from '../actions/jobTitles';

export const jobTitleReducer = createObjectKeyReducer(
  stateKeys.jobTitles,
  createReducer<PersistentMap>(Map(), {
    [JOBTITLE.UPDATE_LEVEL]: (state, { payload }) =>
      (payload.jobTitleIds as Id[]).reduce((titles, id, index) => titles.setIn([id, 'data', 'level'], String(index + 1)), state),
  }),
);
