import { entityTypes, type RichTextBlock, type RichTextDocument, type RichTextEntity } from './document';

type Marks = readonly [opening: string, closing: string];

const blockMarks = new Map<string, string>([
  ['unordered-list-item', '- '],
  ['ordered-list-item', '1. '],
  ['blockquote', '> '],
  ...['one', 'two', 'three', 'four', 'five', 'six'].map((level, index) => [`header-${level}`, `${'#'.repeat(index + 1)} `] as const),
]);
const styleMarks = new Map<string, Marks>([
  ['BOLD', ['**', '**']],
  ['ITALIC', ['_', '_']],
  ['STRIKETHROUGH', ['~~', '~~']],
  ['CODE', ['`', '`']],
]);
const MARKS = /[*_~>#\\]/;
const BLANK = /\s/;

function marksOfEntity(entity: RichTextEntity | undefined): Marks | undefined {
  if (entity?.type === entityTypes.link) return ['[', `](${entity.data.url})`];
  return entity?.type === entityTypes.mention ? ['[', `](@${entity.data.id ?? ''})`] : undefined;
}

interface Marked {
  offset: number;
  end: number;
  marks: Marks;
}

/** What markdown has no form for is written as its plain text. */
export function draftToMarkdown({ blocks, entityMap }: RichTextDocument): string {
  return blocks.map((block, index) => writeBlock(block, entityMap) + gapBetween(block, blocks[index + 1])).join('');
}

const isItem = ({ type }: RichTextBlock) => type.endsWith('-list-item');

function gapBetween(block: RichTextBlock, next: RichTextBlock | undefined): string {
  if (!next) return '';
  if (isItem(block) && isItem(next)) return '\n';
  return block.text ? '\n\n' : '';
}

function writeBlock(block: RichTextBlock, entityMap: RichTextDocument['entityMap']): string {
  const { type, text, depth, data } = block;
  if (type === 'code-block') return `\`\`\`${data.language ?? ''}\n${text}\n\`\`\``;
  return (isItem(block) ? ' '.repeat(4 * depth) : '') + (blockMarks.get(type) ?? '') + writeText(block, entityMap);
}

function writeText({ text, inlineStyleRanges, entityRanges }: RichTextBlock, entityMap: RichTextDocument['entityMap']): string {
  const marked = [
    ...inlineStyleRanges.map((range) => ({ ...range, marks: styleMarks.get(range.style) })),
    ...entityRanges.map((range) => ({ ...range, marks: marksOfEntity(entityMap[range.key]) })),
  ].flatMap(({ offset, length, marks }): Marked[] => (marks ? [{ offset, end: offset + length, marks }] : []));
  const open: Marked[] = [];
  let waiting: Marked[] = [];
  let written = '';

  /** Marks can't lie across each other: those within one that ends are closed with it, and begin anew. */
  function closeUpTo(place: number) {
    const first = open.findIndex(({ end }) => end <= place);
    if (first === -1) return;
    const closed = open.splice(first);
    // Before a closing mark stands no blank.
    const end = written.trimEnd().length;
    written = written.slice(0, end) + closed.reverse().map(({ marks }) => marks[1]).join('') + written.slice(end);
    waiting.push(...closed);
  }

  const characters = Array.from(text);
  characters.forEach((character, place) => {
    closeUpTo(place);
    waiting = [...waiting, ...marked.filter(({ offset }) => offset === place)].filter(({ end }) => end > place);
    if (!BLANK.test(character)) {
      // The longest outside.
      for (const next of waiting.sort((one, other) => other.end - one.end)) {
        open.push(next);
        written += next.marks[0];
      }
      waiting = [];
    }
    const isCode = open.some(({ marks }) => marks[0] === '`');
    written += !isCode && MARKS.test(character) ? `\\${character}` : character;
  });
  closeUpTo(characters.length);
  return written;
}
