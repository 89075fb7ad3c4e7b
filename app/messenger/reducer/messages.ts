import { Map } from 'immutable';
import { createObjectKeyReducer, OBJECT_ACTIONS } from '../../base/objectState';
import { convert } from '../../base/persistent';
import { createReducer, type Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { MESSAGE } from '../actions/entities';
import { parseMessageQuotes } from '../quotes';
import type { Messages } from '../types';

const own = createReducer<PersistentMap>(Map(), {
  [MESSAGE.UPDATE_STATE]: (state, { payload: { id, fetchStatus } }) =>
    state.has(id) ? state.setIn([id, 'fetchStatus'], fetchStatus) : state,
  [MESSAGE.UPDATE_AFTER_QUOTE]: (state, { payload }) => state.mergeDeep(convert(payload.messages) as PersistentMap),
  [MESSAGE.ADD_GROUP_DISCUSSION]: (state, { payload }) => state.merge(convert(payload.messages) as PersistentMap),
});

const generic = createObjectKeyReducer(stateKeys.messages, own);

/** By whatever way a reply comes in, state holds its quote apart from its text. */
export const messagesReducer: Reducer = (state, action) => {
  if (action.type !== OBJECT_ACTIONS.ADD_LIST || action.condition?.stateKey !== stateKeys.messages) {
    return generic(state, action);
  }
  const { objects } = action.payload as { objects: unknown };
  return generic(state, { ...action, payload: { objects: parseMessageQuotes(convert(objects) as Messages) } });
};
