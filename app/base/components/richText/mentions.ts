import type { Id } from '../../types';
import type { FieldStore } from './FieldStore';
import type { CharacterStyle } from './types';

const LONGEST_KEY = 19;
/** An "@" that begins the text, or the last one that begins a word. */
const TRIGGER = /^@([^@]+)$|^[^]*\s@([^]+)$/;

/** What was typed of a name after an "@", up to the caret; nothing when nobody is being mentioned. */
export function mentionKeyOf({ text, selection }: Pick<FieldStore, 'text' | 'selection'>): string | undefined {
  const [, first, later] = TRIGGER.exec(text.slice(0, selection.start)) ?? [];
  const key = first ?? later;
  return key && key.length <= LONGEST_KEY ? key : undefined;
}

export interface MentionedUser {
  id: Id;
  fullName?: string;
}

/** What reaches a field from beside it; the screen owns the object, its field fills it. */
export interface CommentStore {
  addEmoji?: (emoji: string) => void;
  addMention?: (user: MentionedUser) => void;
}

export const insertionsInto = (store: FieldStore): Required<CommentStore> => ({
  addEmoji: (emoji) => store.write(store.selection, emoji),
  addMention({ id, fullName = '' }) {
    const { start, end } = store.selection;
    const at = store.text.lastIndexOf('@', start - 1);
    if (start !== end || start === 0 || at === -1) return;
    store.writeMarked({ start: at, end: start }, fullName, ' ', ['mention', id]);
  },
});

export const mentionStyle: CharacterStyle = { color: '#000000', backgroundColor: '#e6f3ff' };
