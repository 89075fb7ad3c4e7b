import { hostOf } from '../../../base/links';
import { settings } from '../../../settings';
import { editionTable, INTERNAL_EDITION } from '../../../settings/editions';

/** Staff sign in here, whatever edition is built. */
export const ssoPage = editionTable[INTERNAL_EDITION]?.sso ?? '';

/** A page can lead anywhere, and any page can claim a session: only the organisation's own are heard. */
export function isSsoPage(url: string): boolean {
  const host = hostOf(url);
  if (!host) return false;
  const returnPage = new URL(ssoPage).searchParams.get('ReturnURL') ?? '';
  const domain = settings.cookieDomain.replace(/^\./, '');
  return [hostOf(ssoPage), hostOf(returnPage), domain].includes(host) || host.endsWith(`.${domain}`);
}
