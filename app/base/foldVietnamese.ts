const MARKS = /[\u0300-\u036f]/g;
const PUNCTUATION = /[!@%^*()+=<>?/,.:;'"&#[\]~$_`\-{}|\\]/g;

/** Reduces a text to what people type when they search: small letters without marks, words apart by one space. */
export function foldVietnamese<Text extends string | null | undefined>(text: Text): Text {
  if (!text) return text;
  return text
    // Marks become letters of their own, as some keyboards write them.
    .normalize('NFD')
    .replace(MARKS, '')
    .toLowerCase()
    .replaceAll('đ', 'd')
    .replace(PUNCTUATION, ' ')
    .replace(/ {2,}/g, ' ')
    .trim() as Text;
}
