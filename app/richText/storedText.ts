import { parseJson, percentDecoded } from '../base/parseJson';
import { richTextCompression, richTextDecompression } from './compression';
import { join } from './content';
import { plainDocument, plainTextOf, readDocument, type RichTextDocument } from './document';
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
  // In old posts the detail is only what follows.
  return { content: beginning, detail: stored.hasDetail && detail ? join([beginning, readOldText(detail)]) : undefined };
}

/** Clients have stored texts as documents, also percent-encoded, as markdown, and as they were typed. */
function readOldText(text: string): RichTextDocument {
  return readDocument(parseJson(percentDecoded(text))) ?? readDocument(parseJson(text)) ?? readMarkdown(text);
}

function readMarkdown(text: string) {
  try {
    return markdownToDraft(text);
  } catch {
    return plainDocument(text);
  }
}

export const storeText = (document: RichTextDocument) => ({
  text: plainTextOf(document),
  sideCar: JSON.stringify(richTextCompression(document)),
});
