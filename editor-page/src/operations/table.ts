import { newBlock, type TableCellData } from '../../../app/richText/document';
import { BlockMapBuilder, EditorState, genKey, Modifier, push, rangeIn, readContent, selectedBlock, type ContentBlock, type ContentState } from '../engine';

export const cellOf = (block: ContentBlock): TableCellData | undefined =>
  block.getData().get('inTableCell') ? (block.getData().toObject() as TableCellData) : undefined;

export function createCells(cells: TableCellData[]): ContentBlock[] {
  return readContent({ blocks: cells.map((data) => newBlock('', { data: { ...data } })), entityMap: [] }).getBlocksAsArray();
}

/** Other blocks in place of some that follow each other. */
export function spliceBlocks(content: ContentState, start: number, removed: number, added: ContentBlock[]): ContentState {
  const blocks = content.getBlocksAsArray();
  return content.merge({ blockMap: BlockMapBuilder.createFromArray([...blocks.slice(0, start), ...added, ...blocks.slice(start + removed)]) }) as ContentState;
}

/** Behind the caret's paragraph, which it splits. No table stands in another. */
export function addTable(state: EditorState, rows: number, columns: number): EditorState {
  const selection = state.getSelection();
  const block = selectedBlock(state);
  if (!selection.isCollapsed() || cellOf(block) || !(rows >= 1 && columns >= 1)) return state;

  const content = state.getCurrentContent();
  const isBetweenBlocks = selection.getStartOffset() === block.getLength() && content.getKeyAfter(block.getKey());
  const split = isBetweenBlocks ? content : Modifier.splitBlock(content, selection);
  const tableKey = genKey();
  const width = `${Math.round(100 / columns)}%`;
  const cells = createCells(
    Array.from({ length: rows * columns }, (_, index) => ({
      inTableCell: true,
      tableKey,
      cellKey: genKey(),
      row: Math.floor(index / columns),
      column: index % columns,
      cellAttr: { rowSpan: 1, colSpan: 1, width },
      rowAttr: { valign: 'top' },
      tableAttr: { width: '100%' },
    })),
  );
  const place = split.getBlocksAsArray().findIndex((one) => one.getKey() === block.getKey()) + 1;
  const changed = spliceBlocks(split, place, 0, cells);
  return EditorState.forceSelection(push(state, changed, 'add-table'), rangeIn(cells[0]!.getKey(), 0));
}
