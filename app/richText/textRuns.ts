import { MOST_OVERLAPPING, type CharacterRange, type RichTextBlock, type RichTextDocument, type RichTextEntity } from './document';

/** Characters that look alike and stand for the same thing. */
export interface TextRun {
  text: string;
  styles: string[];
  entity?: RichTextEntity | undefined;
}

/** A block's text in pieces, each with all that holds for it. */
export function textRuns({ text, inlineStyleRanges, entityRanges }: RichTextBlock, { entityMap }: RichTextDocument): TextRun[] {
  const characters = Array.from(text);
  const endOf = ({ offset, length }: CharacterRange) => Math.min(offset + length, characters.length);
  const stylesAt = rangesAlong(inlineStyleRanges);
  const entitiesAt = rangesAlong(entityRanges);
  const borders = new Set([
    0,
    characters.length,
    ...[...inlineStyleRanges, ...entityRanges].flatMap((range) => [Math.min(range.offset, characters.length), endOf(range)]),
  ]);
  const places = [...borders].sort((one, other) => one - other);
  return places.slice(1).map((end, index) => {
    const start = places[index]!;
    return {
      text: characters.slice(start, end).join(''),
      styles: stylesAt(start).map(({ style }) => style),
      entity: entityMap[entitiesAt(start)[0]?.key ?? -1],
    };
  });
}

/** Tells which ranges lie over a place, in the order in which they were given. Each place has to lie behind the one before. */
function rangesAlong<Range extends CharacterRange>(ranges: Range[]) {
  const waiting = ranges.map((range, order) => ({ range, order })).sort((one, other) => one.range.offset - other.range.offset);
  let next = 0;
  let open: typeof waiting = [];
  return (place: number): Range[] => {
    open = open.filter(({ range }) => range.offset + range.length > place);
    for (; next < waiting.length && waiting[next]!.range.offset <= place; next++) {
      if (open.length < MOST_OVERLAPPING) open.push(waiting[next]!);
    }
    return open.sort((one, other) => one.order - other.order).map(({ range }) => range);
  };
}
