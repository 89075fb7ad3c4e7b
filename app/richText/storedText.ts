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

export function readStoredText({ content, contentMd, hasDetail, detail, detailMd, fVersion }: StoredText): ReadText {
  if (String(fVersion) === CURRENT_VERSION) {
    return { content: richTextDecompression(content, contentMd), detail: detail ? richTextDecompression(detail, detailMd) : undefined };
  }
  const beginning = readOldText(content ?? '');
  // In old posts the detail is only what follows.
  return { content: beginning, detail: hasDetail && detail ? join([beginning, readOldText(detail)]) : undefined };
}

/** Clients have stored texts as documents, also percent-encoded, as markdown, and as they were typed. */
function readOldText(text: string): RichTextDocument {
  return readJson(() => decodeURIComponent(text)) ?? readJson(() => text) ?? readMarkdown(text);
}

function readJson(read: () => string) {
  try {
    return readDocument(JSON.parse(read()));
  } catch {
    return undefined;
  }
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
