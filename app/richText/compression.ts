import { parseJson } from '../base/parseJson';
import { codePointsIn } from '../base/characters';
import { isPlace, MOST_OVERLAPPING, newBlock, recordOr, type CharacterRange, type Mutability, type RichTextBlock, type RichTextDocument, type RichTextEntity } from './document';

/**
 * What the plain text of a document doesn't say, as it is stored beside it. The form is read by other clients:
 * an offset is the place of its block in the text in UTF-16 units, plus the code points from there.
 */
export interface RichTextSideCar {
  blocks?: { key: number; type?: string; data?: Record<string, unknown>; depth?: number }[];
  entities?: (CharacterRange & Partial<Pick<RichTextEntity, 'data' | 'type'>>)[];
  inlineStyles?: (CharacterRange & { style: string })[];
}

const UNKNOWN = 'NO-CONVERT';
const mutabilities = new Map<string, Mutability>([['MENTION', 'SEGMENTED'], ['LINK', 'MUTABLE']]);

export function richTextCompression({ blocks, entityMap }: RichTextDocument): RichTextSideCar {
  const stored: Required<RichTextSideCar> = { blocks: [], entities: [], inlineStyles: [] };
  let start = 0;
  let lines = 0;
  for (const { text, type, data, depth, entityRanges, inlineStyleRanges } of blocks) {
    const pieces = piecesByLine(text, start);
    lines += pieces.lineCount;
    const hasData = Object.keys(data).length > 0;
    if (type !== 'unstyled' || hasData) {
      stored.blocks.push({ key: lines - 1, ...(type !== 'unstyled' && { type }), ...(hasData && { data }), ...(depth > 0 && { depth }) });
    }
    for (const range of entityRanges) {
      const { data: entityData, type: entityType } = entityMap[range.key] ?? { data: {}, type: UNKNOWN };
      for (const piece of pieces.of(range)) stored.entities.push({ ...piece, data: entityData, type: entityType });
    }
    for (const range of inlineStyleRanges) {
      for (const piece of pieces.of(range)) stored.inlineStyles.push({ ...piece, style: range.style });
    }
    start += text.length + 1;
  }
  return Object.fromEntries(Object.entries(stored).filter(([, list]) => list.length > 0));
}

/** Readers make a block of every line, so what goes on over a line's end is stored for each line by itself. */
function piecesByLine(text: string, blockStart: number) {
  let unit = blockStart;
  let codePoint = 0;
  const lines = text.split('\n').map((line) => {
    const place = { start: unit, first: codePoint, length: codePointsIn(line) };
    unit += line.length + 1;
    codePoint += place.length + 1;
    return place;
  });
  return {
    lineCount: lines.length,
    of: ({ offset, length }: CharacterRange): CharacterRange[] =>
      lines.flatMap((line) => {
        const from = Math.max(offset - line.first, 0);
        const to = Math.min(offset + length - line.first, line.length);
        return from < to ? [{ length: to - from, offset: line.start + from }] : [];
      }),
  };
}

export function richTextDecompression(text: string, sideCar: string): RichTextDocument {
  const { blocks, entities, inlineStyles } = readSideCar(sideCar);
  const entityMap = entities.map(({ type, data }): RichTextEntity => {
    const name = typeof type === 'string' ? type : UNKNOWN;
    return { data: recordOr(data), mutability: mutabilities.get(name) ?? 'IMMUTABLE', type: name };
  });
  const entityRanges = rangesByLine(entities.map(({ offset, length }, key) => ({ offset, length, key })));
  const styleRanges = rangesByLine(inlineStyles.map(({ offset, length, style }) => ({ offset, length, style: String(style) })));
  let start = 0;
  let nextBlock = 0;
  const lines = text.split('\n').map((line, index): RichTextBlock => {
    const { type, data, depth } = blocks[nextBlock]?.key === index ? blocks[nextBlock++]! : ({} as Partial<(typeof blocks)[number]>);
    const block = newBlock(line, {
      type: typeof type === 'string' ? type : 'unstyled',
      depth: isPlace(depth) ? depth : 0,
      data: recordOr(data),
      entityRanges: entityRanges(line, start),
      inlineStyleRanges: styleRanges(line, start),
    });
    start += line.length + 1;
    return block;
  });
  return { blocks: lines, entityMap };
}

function readSideCar(json: string) {
  // Without it the text comes back as plain paragraphs.
  const stored = recordOr(parseJson(json));
  const read = <Item>(name: keyof RichTextSideCar, place: string, isReadable: (item: Record<string, unknown>) => boolean) =>
    (Array.isArray(stored[name]) ? stored[name].map(recordOr) : [])
      .filter((item) => isPlace(item[place]) && isReadable(item))
      .sort((one, other) => Number(one[place]) - Number(other[place])) as Item[];
  const hasLength = ({ length }: Record<string, unknown>) => isPlace(length) && length > 0;
  return {
    blocks: read<NonNullable<RichTextSideCar['blocks']>[number]>('blocks', 'key', () => true),
    entities: read<NonNullable<RichTextSideCar['entities']>[number]>('entities', 'offset', hasLength),
    inlineStyles: read<NonNullable<RichTextSideCar['inlineStyles']>[number]>(
      'inlineStyles', 'offset', (item) => hasLength(item) && typeof item.style === 'string',
    ),
  };
}

/** Hands out ranges line by line, the first line first. Some writers let a range go on over the end of its line. */
function rangesByLine<Range extends CharacterRange>(sorted: Range[]) {
  let next = 0;
  let unfinished: Range[] = [];
  return (line: string, start: number): Range[] => {
    const begun = unfinished;
    while (next < sorted.length && sorted[next]!.offset < start + line.length) {
      const range = sorted[next++]!;
      const offset = range.offset - start;
      begun.push(offset < 0 ? { ...range, offset: 0, length: range.length + offset } : { ...range, offset });
    }
    unfinished = [];
    const size = codePointsIn(line);
    return begun.flatMap((range) => {
      const rest = range.offset + range.length - size;
      // The line's end counts as one, too.
      if (rest > 1 && unfinished.length < MOST_OVERLAPPING) unfinished.push({ ...range, offset: 0, length: rest - 1 });
      const length = Math.min(range.length, size - range.offset);
      return length > 0 ? [{ ...range, length }] : [];
    });
  };
}

