import type { Id } from '../base/types';

/** What addresses of web apps can ask for of the signed-in user. */
export interface UserData {
  companyId?: Id;
  tokenTolm?: string;
  tokenSSO?: string;
  email?: string;
  account?: string;
}

/** Fills each placeholder once, where it first stands. What the client doesn't know becomes empty text. */
export function convertURI(address: string, data: UserData, keySearch = ''): string {
  const { account = '', email = '', tokenSSO = '', tokenTolm = '', companyId = '' } = data;
  const values = {
    '{account}': account,
    '{email}': email,
    '{account@}': account.split('@')[0]!,
    '{tokenSSO}': tokenSSO,
    '{tokenSSOEncode}': encodeURIComponent(tokenSSO),
    '{tokenTolm}': tokenTolm,
    '{companyId}': companyId,
    '{keySearch}': encodeURIComponent(keySearch),
  };
  // A function, as text would have its "$&" replaced in turn.
  return Object.entries(values).reduce((filled, [placeholder, value]) => filled.replace(placeholder, () => value), address);
}
