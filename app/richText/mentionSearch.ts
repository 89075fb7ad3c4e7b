/** An "@" that begins the text, or the last one that begins a word. */
const TRIGGER = /^@([^@]+)$|^[^]*\s@([^]+)$/;

interface MentionSearch {
  /** Where the "@" stands. */
  begin: number;
  /** What was typed of a name. */
  text: string;
}

/** Whom the text up to the caret is about to mention; nothing when that is nobody. */
export function findMentionSearch(textBeforeCaret: string): MentionSearch | undefined {
  const [, first, later] = TRIGGER.exec(textBeforeCaret) ?? [];
  const text = first ?? later;
  return text === undefined ? undefined : { begin: textBeforeCaret.length - text.length - 1, text };
}
