import { createActionNoAppID, createFetchTypes } from '../../base/actions';
import type { ApiFamily, Id } from '../../base/types';

export const ME = { ADD: 'ME_ADD', ADD_ID: 'ME_ADD_ID' };

export const me = {
  /** Takes an id alone, or all that a sign-in tells of the user. */
  add: (payload: unknown) => createActionNoAppID(ME.ADD, payload),
  addId: (payload: { id: Id }) => createActionNoAppID(ME.ADD_ID, payload),
};

export const USER = {
  ADD_LIST: 'USER_ADD_LIST',
  UPDATE: 'USER_UPDATE',
  UPDATE_ONLINE: 'USER_UPDATE_ONLINE',
  UPDATE_OFFLINE: 'USER_UPDATE_OFFLINE',
  REMOVE_LIST: 'USER_REMOVE_LIST',
  UPDATE_ONLINE_PLOT: 'USER_UPDATE_ONLINE_PLOT',
  UPDATE_AVATAR: 'USER_UPDATE_AVATAR',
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
  search: (list: unknown) => createActionNoAppID(USER.SEARCH, list),
};

export const USER_UI = { SEARCH: 'USER_SEARCH_UI' };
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

export const NOTIFICATION = {
  REGISTER_PUSH: 'REGISTER_PUSH_NOTIFICATION',
  REGISTER_UNPUSH: 'REGISTER_UNPUSH_NOTIFICATION',
};
export const registerPush = (deviceToken: string) => createActionNoAppID(NOTIFICATION.REGISTER_PUSH, { deviceToken });
/** `fetchIsFinished` hears when the server has answered, or can't. */
export const registerUnPush = (fetchIsFinished?: () => void) =>
  createActionNoAppID(NOTIFICATION.REGISTER_UNPUSH, {}, {}, { fetchIsFinished });
