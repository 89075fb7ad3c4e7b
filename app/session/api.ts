import { configServer } from '../base/configServer';
import { EdgesApi, ObjectsApi, RestResource } from '../base/resources';
import type { ApiResult } from '../base/types';
import { settings } from '../settings';
import type { GoogleLoginAnswer, LoginAnswer } from './actions/auth';

const { appId } = settings;

const post = (path: string, body?: object) => new RestResource(configServer.DOMAIN_URL() + path).post({}, body);

/** An answer that names no token or no user signs nobody in, whatever its status says. */
async function signIn(path: string, body: object): Promise<ApiResult> {
  const result = await post(path, body);
  return result.response && !isLogin(result.response) ? { error: new Error('Sign-in answered without a login') } : result;
}

function isLogin(answer: unknown): boolean {
  const { accessToken, userInfo, access_token, token_info, user_info } = answer as Partial<LoginAnswer & GoogleLoginAnswer>;
  const holdsToken = [accessToken, accessToken?.data, access_token, token_info].some((info) => info?.token);
  const user = userInfo ?? user_info;
  return holdsToken && Boolean(user?.data?.id ?? user?.id);
}

export const authRestCalls = {
  postRegister: (email: string, password: string) =>
    signIn('/user/signup', { appId, email, password, connection: 'password' }),
  postLogin: (email: string, password: string) => signIn('/user/login', { email, password }),
  postLoginByOTP: (email: string, password: string, otp: string) =>
    signIn('/user/login', { email, password, otp, connection: 'otp' }),
  postLoginByGoogle: (email: string, password: string) =>
    signIn('/user/signup', { appId, email, password, connection: 'google' }),
  postLoginByDruxSSO: (tokenSSO: string) => signIn('/user/signin', { appId, password: tokenSSO, connection: 'drux' }),
  postLoginByTokenAuthor2: (code: string, redirectUri: string) =>
    signIn('/user/signin', { appId, password: code, connection: 'oauth2', redirect_uri: redirectUri }),
  /** The token to renew travels where every request has it. */
  getNewToken: () => post('/renew_token'),
};

export const areaFollowApi = new ObjectsApi('follow_area');
export const areaEdgesApi = new EdgesApi('follow_area');
