import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

/** What the mute state takes; times are the end of the mute in milliseconds. */
export const TIME_TURN_OFF = {
  ADD_ALL: 'MESSENGER_DOCKS_TURN_OFF_POPUP_ADD_ALL',
  ADD_TIME: 'MESSENGER_DOCKS_TURN_OFF_POPUP_ADD_TIME',
  REMOVE: 'MESSENGER_DOCKS_TURN_OFF_POPUP_REMOVE',
};

export const timeTurnOff = {
  addAll: (mutes: unknown) => createActionNoAppID(TIME_TURN_OFF.ADD_ALL, mutes),
  add: (id: Id, time: number) => createActionNoAppID(TIME_TURN_OFF.ADD_TIME, { id, time }),
  remove: (id: Id) => createActionNoAppID(TIME_TURN_OFF.REMOVE, { id }),
};

/** What a user wants: written into state at once, and to the server. */
export const TIME_TURN_OFF_UI = {
  GET: 'MESSENGER_DOCKS_TURN_OFF_POPUP_UI_GET',
  ADD_TIME: 'MESSENGER_DOCKS_TURN_OFF_POPUP_UI_ADD_TIME',
  REMOVE: 'MESSENGER_DOCKS_TURN_OFF_POPUP_UI_REMOVE',
};

export const timeTurnOffUi = {
  get: (payload?: unknown) => createActionNoAppID(TIME_TURN_OFF_UI.GET, payload),
  add: (id: Id, time: number) => createActionNoAppID(TIME_TURN_OFF_UI.ADD_TIME, { id, time }),
  remove: (id: Id) => createActionNoAppID(TIME_TURN_OFF_UI.REMOVE, { id }),
};

export const TIME_TURN_OFF_API = {
  GET: createFetchTypes('MESSENGER_DOCKS_TURN_OFF_POPUP_API_GET'),
  PUT: createFetchTypes('MESSENGER_DOCKS_TURN_OFF_POPUP_API_PUT'),
  DELETE: createFetchTypes('MESSENGER_DOCKS_TURN_OFF_POPUP_API_DELETE'),
};

export const timeTurnOffApi = {
  get: createApiFamily(TIME_TURN_OFF_API.GET),
  put: createApiFamily(TIME_TURN_OFF_API.PUT),
  delete: createApiFamily(TIME_TURN_OFF_API.DELETE),
};
