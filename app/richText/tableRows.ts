import type { RichTextBlock, TableCellData } from './document';

export interface TableCell {
  column: number;
  /** How many it takes in. */
  columns: number;
  /** Beside those of its row; 0 where the table doesn't say. */
  width: number;
  color?: string | undefined;
  /** One for each line; none where a cell of the row above reaches into this one. */
  blocks: RichTextBlock[];
}

const LARGEST_SPAN = 64;

export const tableCellOf = ({ data }: RichTextBlock) => (data.inTableCell && data.tableKey ? (data as unknown as TableCellData) : undefined);

/** The cells of a table, row by row. Documents may come from anybody, so sizes are taken only as such. */
export function tableRows(blocks: RichTextBlock[]): TableCell[][] {
  let reaching: { cell: TableCell; rows: number }[] = [];
  return groupBy(blocks, (block) => tableCellOf(block)!.row).map((row) => {
    const own = groupBy(row, (block) => tableCellOf(block)!.column).map((lines) => {
      const { column, cellAttr = {} } = tableCellOf(lines[0]!)!;
      const { rowSpan, colSpan, width, bgcolor } = cellAttr;
      const cell = { column, columns: spanOf(colSpan), width: Number.parseFloat(String(width)) || 0, color: bgcolor, blocks: lines };
      return { cell, rows: spanOf(rowSpan) };
    });
    const cells = [...own.map(({ cell }) => cell), ...reaching.map(({ cell }) => ({ ...cell, blocks: [] }))];
    reaching = [...reaching, ...own].map(({ cell, rows }) => ({ cell, rows: rows - 1 })).filter(({ rows }) => rows > 0);
    return cells.sort((one, other) => one.column - other.column);
  });
}

const spanOf = (value: unknown) => Math.min(Math.max(Math.trunc(Number(value)) || 1, 1), LARGEST_SPAN);

/** Neighbours that have something in common. */
export function groupBy<Item>(items: Item[], keyOf: (item: Item) => unknown): Item[][] {
  const groups: Item[][] = [];
  for (const item of items) {
    const group = groups.at(-1);
    if (group && keyOf(group[0]!) === keyOf(item)) group.push(item);
    else groups.push([item]);
  }
  return groups;
}
