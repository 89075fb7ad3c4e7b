import { recordOr, type TableCellData } from '../../../app/richText/document';
import { EditorState, genKey, push, rangeIn, spliceBlocks, type ContentBlock, type ContentState } from '../engine';
import { byPlace, cellFrom, emptyLine, fillGrid, linesOf, type Cell } from './cells';

export interface Table {
  key: string;
  attributes: TableCellData['tableAttr'];
  cells: Cell[];
  /** Which of the document's blocks are the table. */
  start: number;
  end: number;
}

export const tableKeyOf = (block: ContentBlock | undefined): string | undefined =>
  block?.getData().get('inTableCell') ? block.getData().get('tableKey') : undefined;

const placeOf = (block: ContentBlock) => `${block.getData().get('row')} ${block.getData().get('column')}`;
export const isSameCell = (one: ContentBlock, other: ContentBlock) =>
  tableKeyOf(one) === tableKeyOf(other) && (!tableKeyOf(one) || placeOf(one) === placeOf(other));

export function findTable(content: ContentState, key: string): Table | undefined {
  const blocks = content.getBlocksAsArray();
  const start = blocks.findIndex((block) => tableKeyOf(block) === key);
  return start === -1 ? undefined : readTable(blocks, start);
}

export function readTable(blocks: ContentBlock[], start: number): Table {
  const first = blocks[start]!;
  const cells: Cell[] = [];
  let end = start;
  for (; end < blocks.length && tableKeyOf(blocks[end]) === tableKeyOf(first); end++) {
    const line = blocks[end]!;
    if (end > start && isSameCell(blocks[end - 1]!, line)) cells.at(-1)!.lines.push(line);
    else cells.push(cellFrom(line));
  }
  return { key: tableKeyOf(first)!, attributes: recordOr(first.getData().get('tableAttr')), cells, start, end };
}

const blocksOf = ({ key, attributes, cells }: Pick<Table, 'key' | 'attributes' | 'cells'>) =>
  [...cells].sort(byPlace).flatMap((cell) => linesOf(cell, { tableKey: key, tableAttr: attributes }));

export function writeTable(content: ContentState, table: Table): ContentState {
  const blocks = blocksOf(table);
  const isWhole = table.start === 0 && table.end === content.getBlocksAsArray().length;
  return spliceBlocks(content, table.start, table.end - table.start, blocks.length === 0 && isWhole ? [emptyLine({})] : blocks);
}

/** One undo step. The caret goes to the start of a block, or stays where it was. */
export function pushTable(state: EditorState, content: ContentState, kind: string, caretBlock?: string): EditorState {
  const selection = caretBlock ? rangeIn(caretBlock, 0) : state.getSelection();
  return push(state, content, kind, selection);
}

/** Makes whole what other programs, or an edit across its border, have left of tables. */
export function repairTables(blocks: ContentBlock[], keyOf = (key: string) => key): ContentBlock[] {
  const repaired: ContentBlock[] = [];
  const seen = new Set<string>();
  for (let index = 0; index < blocks.length; ) {
    const key = tableKeyOf(blocks[index]);
    if (!key) {
      repaired.push(blocks[index++]!);
      continue;
    }
    const table = readTable(blocks, index);
    // Two tables of one name would be taken for one.
    repaired.push(...blocksOf({ ...table, key: seen.has(key) ? genKey() : keyOf(key), cells: fillGrid(table.cells) }));
    seen.add(key);
    index = table.end;
  }
  return repaired;
}
