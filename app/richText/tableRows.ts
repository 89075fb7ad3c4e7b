import type { RichTextBlock, TableCellData } from './document';

export interface TableCell {
  column: number;
  /** How many columns it takes in. */
  columns: number;
  /** Beside those of its row; 0 where the table doesn't say. */
  width: number;
  color?: string | undefined;
  /** One for each line; none where a cell of the row above reaches into this one. */
  blocks: RichTextBlock[];
}

export const tableCellOf = ({ data }: RichTextBlock) => (data.inTableCell && data.tableKey ? (data as unknown as TableCellData) : undefined);

/** The cells of a table, row by row. */
export function tableRows(blocks: RichTextBlock[]): TableCell[][] {
  const columnOf = (block: RichTextBlock) => Number(tableCellOf(block)!.column) || 0;
  const starts = [...new Set(blocks.map(columnOf))];
  let reaching: { cell: TableCell; rows: number }[] = [];
  return groupBy(blocks, (block) => tableCellOf(block)!.row).map((row) => {
    const own = groupBy(row, columnOf).map((lines) => {
      const column = columnOf(lines[0]!);
      const { rowSpan, colSpan = 1, width, bgcolor } = tableCellOf(lines[0]!)!.cellAttr ?? {};
      // A cell can say that it is wider than the table.
      const columns = starts.filter((start) => start >= column && start < column + Number(colSpan)).length || 1;
      return { cell: { column, columns, width: Number.parseFloat(String(width)) || 0, color: bgcolor, blocks: lines }, rows: Number(rowSpan) || 1 };
    });
    const cells = [...own.map(({ cell }) => cell), ...reaching.map(({ cell }) => ({ ...cell, blocks: [] }))];
    reaching = [...reaching, ...own].map(({ cell, rows }) => ({ cell, rows: rows - 1 })).filter(({ rows }) => rows > 0);
    return cells.sort((one, other) => one.column - other.column);
  });
}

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
