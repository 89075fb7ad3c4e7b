import { settings } from '../../settings';
import { createHandlers } from '../handlers';

const links = createHandlers<string>();
const ownScheme = `${settings.editions[settings.nameApp]?.linking ?? ''}:`;
// Anything else could be a script, or an app that a page can't know of.
const OUTSIDE = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

const schemeOf = (url: string) => /^[a-z][a-z0-9+.-]*:/i.exec(url.trim())?.[0].toLowerCase() ?? '';

export function openAddress(url: string): Promise<void> {
  const scheme = schemeOf(url);
  if (scheme === ownScheme) links.tell(url);
  else if (scheme === 'http:' || scheme === 'https:') window.open(url, '_blank', 'noopener');
  else if (OUTSIDE.includes(scheme)) location.href = url;
  else return Promise.reject(new Error(`Nothing here opens "${scheme}" addresses`));
  return Promise.resolve();
}

export const initialLink = () => Promise.resolve(location.pathname === '/' ? null : location.href);
export const onLink = links.add;
