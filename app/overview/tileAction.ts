import { DEEPLINK, nameApp } from '../settings/editions';

/** What a press on a mini app does. */
export type TileAction =
  | { does: 'reportPhoto' | 'readText' | 'listen' | 'listApps' | 'listAppsOnTop' }
  /** `store`: where the other app can be had. */
  | { does: 'openApp'; address: string; store?: string | undefined }
  | { does: 'call'; number: string }
  | { does: 'openLink'; address: string }
  | { does: 'openPage'; address: string; needsCookie?: boolean; isTemplate?: boolean };

interface Place {
  isIOS: boolean;
  edition?: string;
  scheme?: string;
}

const WORDS = new Map<string, TileAction>([
  ['chupanh', { does: 'reportPhoto' }],
  ['docvanban', { does: 'readText' }],
  ['timkiembanggiongnoi', { does: 'listen' }],
  ['-1', { does: 'listApps' }],
  ['level2', { does: 'listAppsOnTop' }],
]);

/**
 * Reads the short text that each mini app carries as its address. The first rule that fits decides, so an address that
 * merely contains "phone" is a number to call. Nothing fits, or a piece is missing: the press does nothing.
 */
export function readTileAction(text: string, place: Place): TileAction | undefined {
  const { isIOS, edition = nameApp, scheme = DEEPLINK } = place;
  const address = text.includes('mapgis_') ? (text.split('_')[isIOS ? 1 : 2] ?? '') : text;
  const pieces = address.split('_');
  const word = WORDS.get(address);
  if (word) return word;
  if (address.includes('deeplink')) return readAppLink(address, isIOS);
  if (address.includes('phone')) return { does: 'call', number: address.split('=')[1] ?? '' };
  if (address.includes('tolm://')) return { does: 'openLink', address: `${scheme}://${pathIn(address.split('tolm://')[1]!)}` };

  const isWeb = /https?:\/\//.test(address);
  if (isWeb && address.includes('cookies')) {
    return pieces[2] ? { does: 'openPage', address: pieces[2], needsCookie: true } : undefined;
  }
  if (edition === 'congdangulve' && address.includes('http://')) return { does: 'openPage', address: pieces[0]! };
  return isWeb || address.includes('#') ? { does: 'openPage', address, isTemplate: true } : undefined;
}

/** Another app's address, with that of its store page on either phone. */
export function readAppLink(address: string, isIOS: boolean): Extract<TileAction, { does: 'openApp' }> | undefined {
  const [, link, onIOS, onAndroid] = address.split('_');
  const store = isIOS ? onIOS : onAndroid;
  return link ? { does: 'openApp', address: link, store: store === 'error' ? undefined : store } : undefined;
}

/** "news/newsId=12" names its values; the client's own paths only hold them. */
function pathIn(link: string): string {
  if (!link.includes('=')) return link;
  const [screen, ...values] = link.split('/');
  return [screen, ...values.filter((value) => value.includes('=')).map((value) => value.split('=')[1])].join('/');
}
