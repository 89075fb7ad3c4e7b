import { settings } from '../settings';
import { createHandlers } from './handlers';

const links = createHandlers<string>();
const ownScheme = `${settings.editions[settings.nameApp]?.linking ?? ''}:`;
// Anything else could be a script, or an app that a page can't know of.
const OUTSIDE = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

/** Where other apps take what is shared with them. */
const APPS = ['viber:', 'fb-messenger:'];

const schemeOf = (url: string) => /^[a-z][a-z0-9+.-]*:/i.exec(url.trim())?.[0].toLowerCase() ?? '';

export const canOpenAddress = (url: string) => Promise.resolve([ownScheme, ...OUTSIDE].includes(schemeOf(url)));

export function openAddress(url: string): Promise<void> {
  const scheme = schemeOf(url);
  if (scheme === ownScheme) links.tell(url);
  else if (scheme === 'http:' || scheme === 'https:') window.open(url, '_blank', 'noopener');
  else if (OUTSIDE.includes(scheme)) location.href = url;
  else if (APPS.includes(scheme)) return openApp(url);
  else return Promise.reject(new Error(`Nothing here opens "${scheme}" addresses`));
  return Promise.resolve();
}

/** A page isn't told whether there is such an app, but loses the focus to it. */
function openApp(url: string): Promise<void> {
  location.href = url;
  return new Promise((resolve, reject) => {
    window.addEventListener('blur', () => resolve(), { once: true });
    setTimeout(() => reject(new Error('No app came to the front')), 1500);
  });
}

export const initialLink = () => Promise.resolve(location.pathname === '/' ? null : location.href);
export const onLink = links.add;
