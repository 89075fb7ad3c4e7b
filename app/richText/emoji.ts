import { emojiKeys } from './emojiKeys';

const JOINERS = new Set([0xfe0f, 0x200d]);

/** The name of the picture of an emoji; nothing when it has none. */
export function emojiKeyOf(text: string): string | undefined {
  const codePoints = Array.from(text, (character) => character.codePointAt(0)!).filter((codePoint) => !JOINERS.has(codePoint));
  const key = codePoints.map((codePoint) => codePoint.toString(16).padStart(4, '0')).join('-');
  return emojiKeys.has(key) ? key : undefined;
}

/** Where the picture lies, from the editor page's folder. */
export const emojiPictureOf = (text: string): string | undefined => {
  const key = emojiKeyOf(text);
  return key && `emoji/${key}.webp`;
};
