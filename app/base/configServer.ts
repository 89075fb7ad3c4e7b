import { settings, type ServiceAddress } from '../settings';

/** A service's endpoint. */
export type UriInfo = ServiceAddress;

const { services } = settings;

export const URI_INFO_DEFAULT: UriInfo = services.main;
export const MESSENGER_URI_INFO_DEFAULT: UriInfo = services.messenger;
export const UPLOAD_URI_INFO_DEFAULT: UriInfo = services.upload;
export const CHATBOT_DEFAULT: UriInfo = services.chatbot;
export const MQTT_URI_INFO_DEFAULT: UriInfo = services.mqtt;
export const DOMAIN_URL = baseUrl(services.main);
export const DOMAIN_COOKIE = settings.cookieDomain;
export const LOCATION = settings.locations;

export interface Configuration {
  version?: string;
  locationId: string;
  data?: Record<string, Record<string, string>>;
}

export const CONFIGURATION: Configuration = {
  version: 'SSO',
  locationId: settings.locationId,
  data: {
    CONG_DAN: settings.anonymousAccount,
    SSO: { domain_sso: settings.ssoPage },
  },
};

/** The entry in force; a configuration without it counts as empty. */
const dataConfiguration = ({ version = '', data }: Partial<Configuration>) => data?.[version] ?? {};

export const configServer = {
  DOMAIN_URL: () => DOMAIN_URL,
  DOMAIN_COOKIE: () => DOMAIN_COOKIE,
  URI_INFO_DEFAULT: () => URI_INFO_DEFAULT,
  MESSENGER_URI_INFO_DEFAULT: () => MESSENGER_URI_INFO_DEFAULT,
  UPLOAD_URI_INFO_DEFAULT: () => UPLOAD_URI_INFO_DEFAULT,
  CHATBOT_DEFAULT: () => CHATBOT_DEFAULT,
  LOCATION: () => LOCATION,
  getLocationId: () => CONFIGURATION.locationId,
  getDataConfiguration: () => dataConfiguration(CONFIGURATION),
};

export function baseUrl({ ssl, domain, port }: UriInfo): string {
  return `${ssl ? 'https' : 'http'}://${domain}:${port}`;
}

/** A refused request ends the sign-in only when one of the organisation's own services refused it. */
export function isOwnService(url: string): boolean {
  const { outside, ...own } = services;
  return Object.values(own).some((service) => withoutUsualPort(url).startsWith(withoutUsualPort(`${baseUrl(service)}/`)));
}

/** Our addresses always name the port; those that answers come from leave out the usual one. */
const withoutUsualPort = (url: string) => url.replace(/^(http:\/\/[^/]+):80\/|^(https:\/\/[^/]+):443\//, '$1$2/');
