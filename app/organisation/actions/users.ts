import { createActionNoAppID, createFetchTypes } from '../../base/actions';
import type { ApiFamily, Id } from '../../base/types';

export const USER = {
  ADD_LIST: 'USER_ADD_LIST',
  UPDATE: 'USER_UPDATE',
  UPDATE_ONLINE: 'USER_UPDATE_ONLINE',
  UPDATE_OFFLINE: 'USER_UPDATE_OFFLINE',
  REMOVE_LIST: 'USER_REMOVE_LIST',
  UPDATE_ONLINE_PLOT: 'USER_UPDATE_ONLINE_PLOT',
  UPDATE_AVATAR: 'USER_UPDATE_AVATAR',
  // For other clients; nothing here listens.
  SEARCH: 'USER_SEARCH',
};

export const user = {
  addList: (users: unknown) => createActionNoAppID(USER.ADD_LIST, { users }),
  update: (users: unknown) => createActionNoAppID(USER.UPDATE, { users }),
  /** Everyone counts as offline until their presence is told again. */
  updateOffline: () => createActionNoAppID(USER.UPDATE_OFFLINE),
  removeList: (ids: Iterable<Id>) => createActionNoAppID(USER.REMOVE_LIST, ids),
  updateOnlinePlot: (data: unknown) => createActionNoAppID(USER.UPDATE_ONLINE_PLOT, { data }),
  updateAvatar: (userId: Id, avatar: string) => createActionNoAppID(USER.UPDATE_AVATAR, { userId, avatar }),
  // For other clients; nothing here listens.
  search: (list: unknown) => createActionNoAppID(USER.SEARCH, list),
};

export const USER_UI = { SEARCH: 'USER_SEARCH_UI' };
/** For other clients; here `base/components/people/useUserSearch` finds people. */
export const userIntents = {
  search: (searchKey: string) => createActionNoAppID(USER_UI.SEARCH, { searchKey }),
};

export const USER_API = { SEARCH: createFetchTypes('USER_SEARCH_API') };
export const userFetch: { search: ApiFamily<unknown> } = {
  search: {
    request: (id) => createActionNoAppID(USER_API.SEARCH.REQUEST, { id }),
    success: (id, response) => createActionNoAppID(USER_API.SEARCH.SUCCESS, { id, response }),
    failure: (id, error) => createActionNoAppID(USER_API.SEARCH.FAILURE, { id, error }),
  },
};
