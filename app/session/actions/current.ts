import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

/** How far signing in has got. */
export type StatusApp =
  | ''
  | 'isLoginSuccess'
  /** The signed-in user is the edition's anonymous citizen. */
  | 'isLoginSuccess_default'
  | 'isLoginFailure'
  /** A company is chosen and its theme and settings are asked for: the app may open. */
  | 'isLogin'
  | 'isGetThread';

export const CURRENT_UI = {
  UPDATE_STATUS_MAIN_APP: 'UPDATE_STATUS_MAIN_APP_CURRENT_UI',
  SET_STATUS_INTERNET: 'CURRENT_UI_SET_STATUS_INTERNET',
  SET_NET_INFO: 'CURRENT_UI_SET_NET_INFO',
  SET_WINDOW_APP: 'CURRENT_UI_SET_WINDOW_APP',
  UPDATE_HEIGHT_KEYBOARD: 'UPDATE_UI_UPDATE_HEIGHT_KEYBOARD',
  UPDATE_CONFIG_APP: 'UPDATE_CONFIG_APP',
  UPDATE_ROUTER_TAB: 'UPDATE_ROUTER_TAB',
  UPDATE_TAB_FOCUS: 'UPDATE_TAB_FOCUS',
  TABLET_TAB_FOCUS: 'CURRENT_UI_TABLET_TAB_FOCUS',
  SET_APP_STATE: 'SET_APP_STATE',
  SET_TOKEN_STATUS: 'SET_TOKEN_STATUS',
  UPDATE_TOKEN_TOLM: 'UPDATE_TOKEN_TOLM',
  UPDATE_TOKEN_SSO: 'UPDATE_TOKEN_SSO',
  UPDATE_LIST_THREAD_UNREAD: 'CURRENT_UI_TABLET_UPDATE_LIST_THREAD_UNREAD',
  UPDATE_GROUP_ID_SELECTED: 'UPDATE_GROUP_ID_SELECTED',
  DIRECT_SELECTED: 'UPDATE_DIRECT_SELECTED',
  UPDATE_APP_ID_SELECTED: 'UPDATE_APP_ID_SELECTED',
  UPDATE_SEARCH_KEY_WEB_APP_SELECTED: 'UPDATE_SEARCH_KEY_WEB_APP_SELECTED',
  UPDATE_STATUS_GET_LIST_APP: 'UPDATE_STATUS_GET_LIST_APP',
  ADD_LIST_ERROR_ENTRY: 'ADD_LIST_ERROR_ENTRY',
  REMOVE_ERROR_ENTRY: 'REMOVE_ERROR_ENTRY',
};

export const updateStatusApp = (statusApp: StatusApp) =>
  createActionNoAppID(CURRENT_UI.UPDATE_STATUS_MAIN_APP, { statusApp });
export const setStatusInternet = (status: boolean) => createActionNoAppID(CURRENT_UI.SET_STATUS_INTERNET, { status });
export const setNetInfo = (status: boolean) => createActionNoAppID(CURRENT_UI.SET_NET_INFO, { status });
export const setWindowApp = (height: number, width: number) =>
  createActionNoAppID(CURRENT_UI.SET_WINDOW_APP, { height, width });
export const updateHeightKeyBoard = (heightKeyBoard: number) =>
  createActionNoAppID(CURRENT_UI.UPDATE_HEIGHT_KEYBOARD, { heightKeyBoard });
export const updateConfigApp = (configApp: string) => createActionNoAppID(CURRENT_UI.UPDATE_CONFIG_APP, { configApp });
export const updateRouterTab = (routerName: string) => createActionNoAppID(CURRENT_UI.UPDATE_ROUTER_TAB, { routerName });
export const updateTabFocus = (tab: string) => createActionNoAppID(CURRENT_UI.UPDATE_TAB_FOCUS, { tab });
export const updateTabFocusTablet = (tab: string) => createActionNoAppID(CURRENT_UI.TABLET_TAB_FOCUS, { tab });
export const setAppState = (appState: 'active' | 'background') =>
  createActionNoAppID(CURRENT_UI.SET_APP_STATE, { appState });
export const setTokenStatus = (tokenStatus: string) => createActionNoAppID(CURRENT_UI.SET_TOKEN_STATUS, { tokenStatus });
export const updateTokenTolm = (tokentolm: string) => createActionNoAppID(CURRENT_UI.UPDATE_TOKEN_TOLM, { tokentolm });
export const updateTokenSSO = (tokenSSO: string) => createActionNoAppID(CURRENT_UI.UPDATE_TOKEN_SSO, { tokenSSO });

/** Adds a thread that has got a message since the thread list was last shown; `reset` forgets them all. */
export const updateListThreadUnRead = (threadId?: Id, reset?: boolean) =>
  createActionNoAppID(CURRENT_UI.UPDATE_LIST_THREAD_UNREAD, { threadId, reset });

/** The second id belongs to the second pane of a tablet. */
export const updateGroupIdSelected = (groupId?: Id, groupId1?: Id) =>
  createActionNoAppID(CURRENT_UI.UPDATE_GROUP_ID_SELECTED, { groupId, groupId1 });
export const updateDirectSeleted = (directSelected?: Id, directSelected1?: Id) =>
  createActionNoAppID(CURRENT_UI.DIRECT_SELECTED, { directSelected, directSelected1 });

export const updateAppIdSelected = (appId?: Id) => createActionNoAppID(CURRENT_UI.UPDATE_APP_ID_SELECTED, { appId });
export const updateSearchKeyWebAppSelected = (value?: string) =>
  createActionNoAppID(CURRENT_UI.UPDATE_SEARCH_KEY_WEB_APP_SELECTED, { value });
/** `status`: the company has no apps. */
export const updateStatusGetListApp = (status: boolean) =>
  createActionNoAppID(CURRENT_UI.UPDATE_STATUS_GET_LIST_APP, { status });

export const CURRENT_COMPANY_UI = {
  SET_COMPANY_ID: 'CURRENT_UI_SET_COMAPNY_ID',
  CHANGE_THEME: 'CHANGE_THEME',
};

export const setCompanyId = (companyId: Id) => createActionNoAppID(CURRENT_COMPANY_UI.SET_COMPANY_ID, { companyId });
export const changeTheme = (value: string) => createActionNoAppID(CURRENT_COMPANY_UI.CHANGE_THEME, { value });
