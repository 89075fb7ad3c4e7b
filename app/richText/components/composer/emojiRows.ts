import { emojiPages } from '../../../base/emoji/emojiPages';
import { officeEmoticonSet } from '../../../base/emoji/officeEmoticons';

/** A cell is as wide as it is high. */
export const ROW_HEIGHT = 45;

type OfficeEmoticon = typeof officeEmoticonSet extends ReadonlyMap<string, infer Emoticon> ? Emoticon : never;

export interface EmojiCell {
  text: string;
  name: string;
  office?: OfficeEmoticon;
}

/** The title of a group, or some of its emoji. */
export type EmojiRow = string | EmojiCell[];

const officeCells = [...officeEmoticonSet.values()].map((office): EmojiCell => ({ text: office.unicode, name: office.name, office }));

export const emojiGroups: { title: string; icon: string; emojis: EmojiCell[] }[] = [
  { title: 'vEmblor', icon: 'V', emojis: officeCells },
  ...Object.values(emojiPages),
];

/** The rows of a list of that width, and at which of them each group starts. */
export function emojiRows(width: number): { rows: EmojiRow[]; starts: number[] } {
  const columns = Math.max(1, Math.floor(width / ROW_HEIGHT));
  const rows: EmojiRow[] = [];
  const starts = emojiGroups.map(({ title, emojis }) => {
    const start = rows.push(title) - 1;
    for (let first = 0; first < emojis.length; first += columns) rows.push(emojis.slice(first, first + columns));
    return start;
  });
  return { rows, starts };
}
