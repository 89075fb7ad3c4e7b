import type { Id } from '../../base/types';

/** What happens to the app as a whole. These actions are plain records: they answer no intent and name no state. */
export const LIFECYCLE = {
  START: 'MAIN_APP_START',
  GET_NEW_TOKEN: 'GET_NEW_TOKEN',
  CONNECT: 'IS_READY_FOR_MQTT_CONNECT',
  RESTORE_IDS: 'UPDATE_DATA_FROM_ASYNC',
  CHANGE_TAB: 'CHANGE_TAB_ACTION',
  CHECK_MUTES: 'CHECK_ITEM_NOTIFICATION',
  SIGN_OUT: 'DO_LOGOUT_UI',
  /** A service refused the token. */
  SIGN_OUT_REFUSED: 'DO_LOGOUT_401',
};

type TrimmedTab = 'homeApp' | 'newfeed' | 'notify' | 'group' | 'messenger' | 'groupMessenger';

export interface ChangeTab {
  tab: TrimmedTab;
  groupId?: Id;
  /** How many items the list that loses focus may keep. */
  count?: number;
}

export const lifecycle = {
  /** `checkLogin`: a token from an earlier run is there, so the real-time channel may open at once. */
  start: (checkLogin?: boolean) => ({ type: LIFECYCLE.START, payload: { checkLogin } }),
  getNewToken: () => ({ type: LIFECYCLE.GET_NEW_TOKEN }),
  connect: () => ({ type: LIFECYCLE.CONNECT }),
  changeTab: (payload: ChangeTab) => ({ type: LIFECYCLE.CHANGE_TAB, payload }),
  /** Leaves nothing of the user on the device but drafts and what is unsent, and starts the app anew. */
  signOut: () => ({ type: LIFECYCLE.SIGN_OUT }),
};
