import { findMentionSearch } from '../../../richText/mentionSearch';
import type { Id } from '../../types';
import type { FieldStore } from './FieldStore';

const LONGEST_KEY = 19;

/** What was typed of a name after an "@", up to the caret; nothing when nobody is being mentioned. */
export function mentionKeyOf({ text, selection }: Pick<FieldStore, 'text' | 'selection'>): string | undefined {
  const key = findMentionSearch(text.slice(0, selection.start))?.text;
  return key && key.length <= LONGEST_KEY ? key : undefined;
}

interface MentionedUser {
  id: Id;
  fullName: string;
}

/** Puts a name in place of the "@" before the caret and of what was typed after it. */
export function addMention(field: FieldStore, { id, fullName }: MentionedUser) {
  const { start: caret, end } = field.selection;
  const at = field.text.slice(0, caret).lastIndexOf('@');
  if (caret === end && at !== -1) field.writeMarked({ start: at, end: caret }, fullName, ' ', ['mention', id]);
}

export const mentionStyle = { color: '#000000', backgroundColor: '#e6f3ff' };
