/*
 * Builds the emoji data once, when the module loads: the tables of short names are parsed into
 * categories, which feed both the groups of the popover and a flat list with favourites in front.
 * Office emoticons have a group of their own but aren't in that flat list. Insertion by key
 * consults both sources.
 */
import { officeEmoticonSet } from '../../../../app/base/emoji/officeEmoticons';
import type { EditorState } from '../../engine';
import { addEmojiFromUnicode } from '../../plugins/emoji/emojiInText';
import { shortNames } from './shortNames';

export interface Emoji {
  /** As typed between two colons. */
  name: string;
  text: string;
  /** In the five tones of skin, where it comes in them. */
  tones: string[];
}

const LIGHTEST_TONE = 0x1f3fb;
const TONES = 5;

/** A tone stands behind the first character. */
function tonesOf(text: string): string[] {
  // The tone takes the place of a variation selector after the first character, so ✌️ loses its
  // U+FE0F before U+1F3FB to U+1F3FF are put in. The u flag and the destructuring both work by
  // code points, which keeps surrogate pairs whole.
  const [first = '', ...others] = text.replace(/^(.)\uFE0F/u, '$1');
  return Array.from({ length: TONES }, (_, tone) => first + String.fromCodePoint(LIGHTEST_TONE + tone) + others.join(''));
}

function readTable(table: string): Emoji[] {
  return table.trim().split(/\s+/).map((entry) => {
    // "thumbsup=👍*" gives the name, the text and the star. A star counts only at the end, after
    // some text, so "asterisk=*️⃣" has no tones. An entry without "=" would throw on loading.
    const [, name = '', text = '', hasTones] = /^(.+?)=(.+?)(\*?)$/u.exec(entry)!;
    return { name, text, tones: hasTones ? tonesOf(text) : [] };
  });
}

const office = Object.entries(Object.fromEntries(officeEmoticonSet))
  .map(([name, { unicode }]): Emoji => ({ name, text: unicode, tones: [] }));
const categories = Object.fromEntries(Object.entries(shortNames).map(([category, table]) => [category, readTable(table)]));

export const selectGroups = [
  { title: 'vEmblor', icon: '😁', emojis: office },
  { title: 'Mặt cười & Mọi người', icon: '😁', emojis: categories.people! },
  { title: 'Động vật và thiên nhiên', icon: '🐻', emojis: categories.nature! },
  { title: 'Thực phẩm & Đồ uống', icon: '🍪', emojis: categories.food! },
  { title: 'Hoạt động', icon: '⚽', emojis: categories.activity! },
  { title: 'Du lịch & Địa điểm', icon: '🚖', emojis: categories.travel! },
  { title: 'Đối tượng', icon: '💡', emojis: categories.objects! },
  { title: 'Biểu tượng', icon: '❤️', emojis: categories.symbols! },
  { title: 'Cờ', icon: '🇻🇳', emojis: categories.flags! },
];

/**
 * Each name must exist in the tables, as the lookup below isn't checked. The Set then drops their
 * second occurrence, because both are the same object.
 */
const PRIORITY = ['thumbsup', 'smile', 'heart', 'ok_hand', 'joy', 'tada', 'see_no_evil', 'raised_hands', '100'];
const all = new Map(Object.values(categories).flat().map((emoji) => [emoji.name, emoji]));
/** Those that people like most come first. */
export const emojiList = [...new Set([...PRIORITY.map((name) => all.get(name)!), ...all.values()])];

/** By the name of an office emoticon, or by a short name between colons. */
export function insertEmojiByKey(state: EditorState, key: string, range = state.getSelection()): EditorState {
  // Office names are looked up with the key as it is; otherwise ":smile:" becomes "smile". An
  // unknown key leaves the state unchanged.
  const text = officeEmoticonSet.get(key)?.unicode ?? all.get(key.replace(/:/g, ''))?.text;
  return text ? addEmojiFromUnicode(state, text, range) : state;
}
