import type { Selection } from './actions/uiAppActions';

/** Puts a mention in place of the "@" word before the cursor; nothing when there is none. */
export function insertMention(text: string, { start, end }: Selection, mention: string): string | undefined {
  const head = text.slice(0, start);
  const spaced = head.lastIndexOf(' @');
  if (spaced < 0 && head.lastIndexOf('@') !== 0) return undefined;
  const anchor = spaced + 1;
  return `${text.slice(0, anchor)}${mention}${text.slice(end)} `;
}

/** What the delete key takes at once: an emoji of two units, a symbol with its variation selector, or one unit. */
const LAST_CHARACTER = /[\uD800-\uDBFF][\uDC00-\uDFFF]$|[\u2700-\u27BF]\uFE0F$|[^]$/;

export function deleteBackwards(text: string, { start, end }: Selection): { text: string; cursor: number } {
  const head = text.slice(0, start);
  const kept = start === end ? head.replace(LAST_CHARACTER, '') : head;
  return { text: kept + text.slice(end), cursor: kept.length };
}
