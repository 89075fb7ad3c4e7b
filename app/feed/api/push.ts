import { DOMAIN_URL } from '../../base/configServer';
import { RestResource } from '../../base/resources';
import type { ApiResult, Id } from '../../base/types';
import { settings } from '../../settings';

export interface SignedIn {
  meId: Id;
  token?: string;
  companyId: Id;
}

const post = (path: string, { meId, token = '', companyId }: SignedIn, body?: object): Promise<ApiResult> =>
  new RestResource(`${DOMAIN_URL}/{meId}/${path}`).post({ meId }, body, { Authorization: token, 'Company-Id': companyId });

/** Lets the main service reach this device while the client is closed. */
export const registerPushApi = ({ deviceToken, mqttClientId, ...user }: SignedIn & { deviceToken: string; mqttClientId?: string }) =>
  post('push', user, { tokenId: deviceToken, client: mqttClientId, ...settings.webPush, information: {} });

export const registerUnPushApi = (user: SignedIn) => post('unpush', user);
