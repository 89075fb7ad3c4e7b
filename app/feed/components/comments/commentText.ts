import type { StyledText } from '../../../base/components/richText';
import { codePointsIn, unitPlaces } from '../../../base/characters';
import { richTextCompression } from '../../../richText/compression';
import { entityTypes, newBlock, plainTextOf, type RichTextDocument } from '../../../richText/document';
import { parseCommentContent } from '../../parseContent';
import type { Comment } from '../../types';

const MENTION = 'mention';

/** What is stored beside a comment's words: whom they mention, and where. */
export function mentionsOf({ text, marks }: StyledText): string {
  const mentions = marks.filter(({ styles }) => styles[0] === MENTION);
  const entityRanges = mentions.map(({ start, end }, key) => ({
    key, offset: codePointsIn(text.slice(0, start)), length: codePointsIn(text.slice(start, end)),
  }));
  const entityMap = mentions.map(({ styles: [, id] }) => ({ type: entityTypes.mention, mutability: 'SEGMENTED' as const, data: { id } }));
  return JSON.stringify(richTextCompression({ blocks: [newBlock(text, { entityRanges })], entityMap }));
}

/** A comment's words as a field takes them, with the people that they mention. */
export function editableText(comment: Comment): StyledText {
  const document = parseCommentContent(comment);
  return { text: plainTextOf(document), marks: marksIn(document) };
}

function marksIn({ blocks, entityMap }: RichTextDocument): StyledText['marks'] {
  let start = 0;
  return blocks.flatMap(({ text, entityRanges }) => {
    const placeOf = unitPlaces(text);
    const marks = entityRanges.flatMap(({ key, offset, length }) => {
      const { type, data } = entityMap[key]!;
      if (type.toUpperCase() !== entityTypes.mention) return [];
      return [{ start: start + placeOf(offset), end: start + placeOf(offset + length), styles: [MENTION, String(data.id)] }];
    });
    start += text.length + 1;
    return marks;
  });
}

export const plainText = (comment: Comment) => plainTextOf(parseCommentContent(comment));

/** A comment as it goes with an answer to it: in words, and without what it answered itself. */
export const quoteOf = (comment: Comment) =>
  encodeURIComponent(JSON.stringify(comment.delete('fetchStatus').update('data', (data) => data.delete('quote').set('content', plainText(comment)))));
