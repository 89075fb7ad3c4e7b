import { Map, Set, type OrderedSet } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { mergeDeepOverwriteLists, toMap } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { DEPARTMENT_USER } from '../actions/companyUsers';
import { USER } from '../actions/users';

export const userReducer = createObjectKeyReducer(
  stateKeys.users,
  createReducer<PersistentMap>(Map(), {
    // Who is known already is known better than a sign-in tells.
    [USER.ADD_LIST]: (state, { payload }) => toMap(payload.users).merge(state),
    [USER.UPDATE]: (state, { payload }) => state.merge(toMap(payload.users)),
    [USER.UPDATE_ONLINE]: (state, { payload }) => state.setIn([payload.userId, 'data', 'online'], payload.status),
    [USER.UPDATE_OFFLINE]: (state) => state.map((user: PersistentMap) => user.setIn(['data', 'online'], false)),
    [USER.REMOVE_LIST]: (state, { payload }) => {
      const removed = Set<Id>(payload);
      return state.filterNot((user: PersistentMap) => removed.has(user.getIn(['data', 'id']) as Id));
    },
    [USER.UPDATE_ONLINE_PLOT]: (state, { payload }) => mergeDeepOverwriteLists(state, toMap(payload.data)) as PersistentMap,
    [USER.UPDATE_AVATAR]: (state, { payload }) => state.setIn([payload.userId, 'data', 'avatar'], payload.avatar),
  }),
);

/** Under each company, the users that its last list brought. */
export const hasUserSearchReducer = createEdgeKeyReducer(
  'HasUserSearch',
  createReducer<PersistentMap>(Map(), {
    [DEPARTMENT_USER.ADD_HAS_USER]: (state, { payload }) => state.setIn([payload.companyId, 'itemIds'], payload.ids as OrderedSet<Id>),
    [DEPARTMENT_USER.CLEAR_USER_SEARCH]: () => Map(),
  }),
);
