import { mentionedIds, trim } from './content';
import type { RichTextDocument } from './document';
import { split } from './preview';
import { storeText } from './storedText';

/** The fields of a post that a written text fills: its preview, and the whole. */
export function postFields(written: RichTextDocument) {
  const document = trim(written);
  const parts = split(document);
  const preview = storeText(parts[0]);
  const whole = storeText(document);
  return {
    tagged: mentionedIds(document),
    content: preview.text,
    contentMd: preview.sideCar,
    hasDetail: parts.length > 1,
    detail: whole.text,
    detailMd: whole.sideCar,
  };
}
