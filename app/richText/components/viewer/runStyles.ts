import type { TextStyle } from 'react-native';
import { memberOf } from '../../../base/memberOf';
import { familyOf } from '../../../contants/styles/faces';

const PIXELS: Record<string, number> = { '': 4 / 3, pt: 4 / 3, px: 1, em: 16, '%': 0.16 };
const SMALLEST = 8;
const LARGEST = 128;
const COLOR = /^(?:#[0-9a-f]{3,8}|[a-z]+|(?:rgb|hsl)a?\([\d\s.,%/]+\))$/i;

/** Texts come from anybody: what isn't a colour could be anything else to a browser. */
export const colorOr = (value: unknown) => (typeof value === 'string' && COLOR.test(value) ? value : undefined);

function sizeOf(value: string): TextStyle | undefined {
  const [, digits, unit = ''] = /^(\d+(?:\.\d+)?)(pt|px|em|%)?$/.exec(value) ?? [];
  if (!digits) return undefined;
  const fontSize = Math.min(Math.max(Number(digits) * PIXELS[unit]!, SMALLEST), LARGEST);
  return { fontSize, lineHeight: Math.max(25, fontSize * 1.35) };
}

const looks: Record<string, (value: string) => TextStyle | undefined> = {
  color: (value) => ({ color: colorOr(value) }),
  background: (value) => ({ backgroundColor: colorOr(value) }),
  'font-family': (value) => (/^[\w -]+$/.test(value) ? { fontFamily: value } : undefined),
  'font-size': sizeOf,
};

/** How text with these styles looks. */
export function runStyle(styles: string[], isDark: boolean): TextStyle {
  const has = (name: string) => styles.includes(name);
  const values = new Map(styles.filter((name) => name.includes(':')).map((name) => [name.slice(0, name.indexOf(':')), name.slice(name.indexOf(':') + 1)]));
  const chosenLooks = [...values].map(([attribute, value]) => memberOf(looks, attribute)?.(value));
  const { color: chosenColor, ...chosen }: TextStyle = Object.assign({}, ...chosenLooks);
  // Colours were chosen on white. On a dark ground they can be read only on a background of their own, where plain text is black.
  const colorOnDark = chosen.backgroundColor && (chosenColor ?? '#000');
  const color = isDark ? colorOnDark : chosenColor;
  const lines = [has('UNDERLINE') && 'underline', (has('STRIKE') || has('STRIKETHROUGH')) && 'line-through'].filter(Boolean);
  return {
    ...(has('BOLD') && (chosen.fontFamily ? { fontWeight: 'bold' } : { fontFamily: familyOf('Roboto-Medium') })),
    ...(has('ITALIC') && { fontStyle: 'italic' }),
    ...(has('CODE') && { fontFamily: 'monospace', fontSize: 16, backgroundColor: isDark ? 'rgba(255, 255, 255, 0.15)' : 'rgba(0, 0, 0, 0.05)' }),
    ...(lines.length > 0 && { textDecorationLine: lines.join(' ') as TextStyle['textDecorationLine'] }),
    ...chosen,
    ...(color && { color }),
  };
}
