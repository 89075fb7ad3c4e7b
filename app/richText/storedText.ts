import { parseJson, percentDecoded } from '../base/parseJson';
import { richTextCompression, richTextDecompression } from './compression';
import { join } from './content';
import { plainDocument, plainTextOf, readDocument, type RichTextDocument } from './document';
import { ListNumbers } from './lists';
import { markdownToDraft } from './markdown';

/** The fields of an entry or a comment that hold its text. */
export interface StoredText {
  content?: string | null | undefined;
  contentMd?: string | null | undefined;
  hasDetail?: boolean | null | undefined;
  detail?: string | null | undefined;
  detailMd?: string | null | undefined;
  fVersion?: string | number | null | undefined;
}

const CURRENT_VERSION = '1';

interface ReadText {
  content: RichTextDocument;
  /** The whole text, where `content` is only its beginning. */
  detail?: RichTextDocument | undefined;
}

export function readStoredText(stored: StoredText): ReadText {
  // Whatever else stands in a text's place counts as an empty one.
  const text = (field: keyof StoredText) => (typeof stored[field] === 'string' ? stored[field] : '');
  const detail = text('detail');
  if (String(stored.fVersion) === CURRENT_VERSION) {
    const read = (words: string, sideCar: keyof StoredText) => richTextDecompression(words, text(sideCar));
    return { content: read(text('content'), 'contentMd'), detail: detail ? read(detail, 'detailMd') : undefined };
  }
  const beginning = readOldText(text('content'));
  if (!stored.hasDetail || !detail) return { content: beginning, detail: undefined };
  // In old posts the detail is only what follows.
  const numbers = new ListNumbers();
  beginning.blocks.forEach((block) => numbers.next(block));
  const rest = readOldText(detail, numbers.next({ type: 'ordered-list-item', depth: 0 }));
  return { content: beginning, detail: join([beginning, gapBetween(text('content'), detail), rest]) };
}

/** Blanks and line ends where a text was cut, which markdown leaves out at both ends. */
function gapBetween(beginning: string, rest: string) {
  const gap = beginning.slice(beginning.trimEnd().length) + rest.slice(0, rest.length - rest.trimStart().length);
  return plainDocument(gap.includes('\n') ? '\n' : gap);
}

/** Clients have stored texts as documents, also percent-encoded, as markdown, and as they were typed. */
function readOldText(text: string, firstNumber?: number): RichTextDocument {
  return readDocument(parseJson(percentDecoded(text))) ?? readDocument(parseJson(text)) ?? readMarkdown(text, firstNumber);
}

function readMarkdown(text: string, firstNumber?: number) {
  try {
    return markdownToDraft(text, firstNumber);
  } catch {
    return plainDocument(text);
  }
}

export const storeText = (document: RichTextDocument) => ({
  text: plainTextOf(document),
  sideCar: JSON.stringify(richTextCompression(document)),
});
