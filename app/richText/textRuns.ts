import type { CharacterRange, RichTextBlock, RichTextDocument, RichTextEntity } from './document';

/** Characters that look alike and stand for the same thing. */
export interface TextRun {
  text: string;
  styles: string[];
  entity?: RichTextEntity | undefined;
}

/** A block's text in pieces, each with all that holds for it. */
export function textRuns({ text, inlineStyleRanges, entityRanges }: RichTextBlock, { entityMap }: RichTextDocument): TextRun[] {
  const characters = Array.from(text);
  const marks = [...inlineStyleRanges, ...entityRanges];
  const endOf = ({ offset, length }: CharacterRange) => Math.min(offset + length, characters.length);
  const borders = new Set([0, characters.length, ...marks.flatMap((range) => [Math.min(range.offset, characters.length), endOf(range)])]);
  const places = [...borders].sort((one, other) => one - other);
  return places.slice(1).map((end, index) => {
    const start = places[index]!;
    const isOver = (range: CharacterRange) => range.offset <= start && endOf(range) >= end;
    return {
      text: characters.slice(start, end).join(''),
      styles: inlineStyleRanges.filter(isOver).map(({ style }) => style),
      entity: entityMap[entityRanges.find(isOver)?.key ?? -1],
    };
  });
}
