import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

export const AUTH = {
  UPDATE_LOGGED_IN: 'AUTH_UPDATE_LOGGED_IN',
  UPDATE_RETURN_LOCATION: 'AUTH_UPDATE_RETURN_LOCATION',
};

export const authActions = {
  updateLoggedIn: (token: string) => createActionNoAppID(AUTH.UPDATE_LOGGED_IN, { loggedIn: true, token }),
  updateLoggedOut: () => createActionNoAppID(AUTH.UPDATE_LOGGED_IN, { loggedIn: false, token: '' }),
};

export const AUTH_UI = {
  DO_LOGIN: 'AUTH_DO_LOGIN_UI',
  DO_LOGIN_BY_GOOGLE: 'AUTH_DO_LOGIN_BY_GOOGLE_UI',
  DO_LOGIN_BY_DRUX_SSO: 'AUTH_DO_LOGIN_BY_DRUX_SSO',
  DO_LOGOUT: 'AUTH_DO_LOGOUT_UI',
  DO_REGISTER: 'AUTH_DO_REGISTER_UI',
  DO_LOGIN_BY_OTP: 'AUTH_DO_LOGIN_OTP_UI',
  DO_LOGIN_BY_TOKEN_AUTHOR2: 'AUTHDO_DO_LOGIN_BY_TOKEN_AUTHOR2',
  GET_NEW_TOKEN: 'AUTHDO_GET_NEW_TOKEN',
};

/** Given the function that stores the login, to call once the caller is ready for it. */
export type LoginSuccess = (storeLogin: () => void) => void;

export const authUi = {
  doLogin: (userName: string, password: string, loginFail?: () => void, loginSuccess?: LoginSuccess) =>
    createActionNoAppID(AUTH_UI.DO_LOGIN, { userName, password, loginFail, loginSuccess }),
  doLoginByGoogle: (email: string, password: string) =>
    createActionNoAppID(AUTH_UI.DO_LOGIN_BY_GOOGLE, { email, password }),
  doLoginByDruxSSO: (tokenDruxSSO: string) => createActionNoAppID(AUTH_UI.DO_LOGIN_BY_DRUX_SSO, { tokenDruxSSO }),
  doLogout: () => createActionNoAppID(AUTH_UI.DO_LOGOUT),
  doRegister: (userName: string, password: string) => createActionNoAppID(AUTH_UI.DO_REGISTER, { userName, password }),
  doLoginByDruxOTP: (userName: string, password: string, otp: string) =>
    createActionNoAppID(AUTH_UI.DO_LOGIN_BY_OTP, { userName, password, otp }),
  doLoginByTokenAuthor2: (code: string, redirectUri: string) =>
    createActionNoAppID(AUTH_UI.DO_LOGIN_BY_TOKEN_AUTHOR2, { code, redirectUri }),
  /** With the new token the old one ends, also if a gateway says that it failed: only asking again keeps the user signed in. */
  getNewToken: () => createActionNoAppID(AUTH_UI.GET_NEW_TOKEN, { condition: { fetchRetry: 5 } }),
};

export const AUTH_API = {
  DO_LOGIN: createFetchTypes('AUTH_DO_LOGIN_API'),
  DO_LOGIN_BY_GOOGLE: createFetchTypes('AUTH_DO_LOGIN_BY_GOOGLE_API'),
  DO_LOGIN_BY_DRUX_SSO: createFetchTypes('AUTH_DO_LOGIN_BY_DRUX_SSO_API'),
  DO_REGISTER: createFetchTypes('AUTH_DO_REGISTER_API'),
  DO_LOGIN_BY_OTP: createFetchTypes('AUTH_DO_LOGIN_BY_OTP_API'),
  DO_LOGIN_BY_TOKEN_AUTHOR2: createFetchTypes('AUTH_DO_LOGIN_BY_TOKEN_AUTHOR2_API'),
  GET_NEW_TOKEN: createFetchTypes('AUTH_GET_NEW_TOKEN'),
};

interface TokenInfo {
  token: string;
  /** When the token ends, in milliseconds since the epoch. */
  exp?: number;
}

interface UserInfo {
  data?: { id?: Id };
  id?: Id;
  users?: Record<Id, unknown>;
}

/** What every sign-in comes to, whichever names its answer used. */
export interface Login {
  tokenInfo: TokenInfo;
  userInfo: UserInfo;
}

export interface LoginAnswer {
  accessToken: Partial<TokenInfo> & { data?: Partial<TokenInfo> };
  userInfo: UserInfo;
}

export interface GoogleLoginAnswer {
  access_token: Partial<TokenInfo>;
  token_info?: Partial<TokenInfo>;
  user_info: UserInfo;
}

export const toLogin = (answer: unknown): Login => {
  const { accessToken, userInfo } = answer as LoginAnswer;
  return { tokenInfo: { ...accessToken.data, ...accessToken } as TokenInfo, userInfo };
};

const googleToLogin = (answer: unknown): Login => {
  const { access_token, token_info, user_info } = answer as GoogleLoginAnswer;
  return { tokenInfo: { ...token_info, ...access_token } as TokenInfo, userInfo: user_info };
};

export const authApi = {
  doLogin: createApiFamily(AUTH_API.DO_LOGIN, toLogin),
  doLoginByGoogle: createApiFamily(AUTH_API.DO_LOGIN_BY_GOOGLE, googleToLogin),
  doLoginByDruxSSO: createApiFamily(AUTH_API.DO_LOGIN_BY_DRUX_SSO, toLogin),
  doRegister: createApiFamily(AUTH_API.DO_REGISTER),
  doLoginByOTP: createApiFamily(AUTH_API.DO_LOGIN_BY_OTP, toLogin),
  doLoginByTokenAuthor2: createApiFamily(AUTH_API.DO_LOGIN_BY_TOKEN_AUTHOR2, toLogin),
  getNewToken: createApiFamily(AUTH_API.GET_NEW_TOKEN),
};
