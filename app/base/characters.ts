const SURROGATE_PAIR = /[\uD800-\uDBFF][\uDC00-\uDFFF]/g;

/** Texts count in UTF-16 units, ranges in code points. */
export const codePointsIn = (text: string) => text.length - (text.match(SURROGATE_PAIR)?.length ?? 0);

/** Tells where in a text the code point with a number begins. Counted once, as a text may hold thousands of emoji. */
export function unitPlaces(text: string): (codePoint: number) => number {
  const places: number[] = [];
  for (let unit = 0; unit < text.length; unit += text.codePointAt(unit)! > 0xffff ? 2 : 1) places.push(unit);
  return (codePoint) => places[codePoint] ?? text.length;
}

/** Accents, selectors, skin tones and tags belong to the character before them. */
const DEPENDENT = [[0x300, 0x36f], [0x200d, 0x200d], [0x20e3, 0x20e3], [0xfe0e, 0xfe0f], [0x1f3fb, 0x1f3ff], [0xe0020, 0xe007f]] as const;
const FLAG_LETTERS = /(?:\uD83C[\uDDE6-\uDDFF])+$/;

/** The place itself, or where the character begins that lies across it. */
export function wholeCharactersUpTo(text: string, place: number): number {
  let end = place;
  while (end > 0 && end < text.length && isInside(text, end)) end--;
  return end;
}

function isInside(text: string, place: number) {
  const next = text.codePointAt(place)!;
  const isLowHalf = next >= 0xdc00 && next <= 0xdfff;
  if (isLowHalf || text[place - 1] === '\u200D' || DEPENDENT.some(([first, last]) => next >= first && next <= last)) return true;
  // Two letters make a flag.
  const lettersBefore = (FLAG_LETTERS.exec(text.slice(0, place))?.[0].length ?? 0) / 2;
  return lettersBefore % 2 === 1 && FLAG_LETTERS.test(text.slice(place, place + 2));
}

/** Longer than any address that browsers open. */
const LONGEST_WORD = 2000;

/** So much of a text at most, up to the end of a word, or where it has none, of a character. */
export function beginningOf(text: string, length: number): string {
  if (text.length <= length) return text;
  const least = Math.max(0, length - LONGEST_WORD);
  let end = length;
  while (end > least && !/\s/.test(text[end]!)) end--;
  return text.slice(0, end > least ? end : wholeCharactersUpTo(text, length));
}
