import { Map } from 'immutable';
import { convert } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { AUTH, ME } from '../actions';

export const authReducer = createReducer<PersistentMap>(Map<string, unknown>({ loggedIn: false, returnLocation: '/', token: '' }), {
  [AUTH.UPDATE_LOGGED_IN]: (state, { payload: { loggedIn, token } }) => state.merge({ loggedIn, token }),
  [AUTH.UPDATE_RETURN_LOCATION]: (state, { payload }) => state.set('returnLocation', payload.returnLocation),
});

export const meIdReducer = createReducer<PersistentMap>(Map(), {
  // Sign-in answers name the user as any record does, below `data`.
  [ME.ADD]: (state, { payload }) => state.set('id', payload.id ?? payload.data?.id),
  [ME.ADD_ID]: (_state, { payload }) => convert(payload) as PersistentMap,
});
