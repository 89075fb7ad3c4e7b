import type { RichTextBlock, TableCellData } from './document';

export interface TableCell {
  column: number;
  /** How many columns it takes in. */
  columns: number;
  /** Its part of the table's width. */
  share: number;
  color?: string | undefined;
  /** One for each line; none where a cell of the row above reaches into this one. */
  blocks: RichTextBlock[];
}

export const tableCellOf = ({ data }: RichTextBlock) =>
  data.inTableCell && data.tableKey ? (data as unknown as TableCellData) : undefined;

/** What reaches further down is drawn again in each row: some hundred cells that claim to would fill millions of places. */
const MOST_REACHING = 50;

/** The cells of a table, row by row. */
export function tableRows(blocks: RichTextBlock[]): TableCell[][] {
  const columnOf = (block: RichTextBlock) => Number(tableCellOf(block)!.column) || 0;
  const starts = [...new Set(blocks.map(columnOf))].sort((one, other) => one - other);
  const shares = columnShares(blocks, starts);
  let reaching: { cell: TableCell; rows: number }[] = [];
  return groupBy(blocks, (block) => tableCellOf(block)!.row).map((row) => {
    const own = groupBy(row, columnOf).map((lines) => {
      const column = columnOf(lines[0]!);
      const { rowSpan, colSpan = 1, bgcolor } = tableCellOf(lines[0]!)!.cellAttr ?? {};
      // A cell can say that it is wider than the table.
      const columns = starts.filter((start) => start >= column && start < column + Number(colSpan)).length || 1;
      const first = starts.indexOf(column);
      const share = shares.slice(first, first + columns).reduce((sum, one) => sum + one, 0);
      return { cell: { column, columns, share, color: bgcolor, blocks: lines }, rows: Number(rowSpan) || 1 };
    });
    const cells = [...own.map(({ cell }) => cell), ...reaching.map(({ cell }) => ({ ...cell, blocks: [] }))];
    reaching = [...reaching, ...own]
      .map(({ cell, rows }) => ({ cell, rows: rows - 1 }))
      .filter(({ rows }) => rows > 0)
      .slice(0, MOST_REACHING);
    return cells.sort((one, other) => one.column - other.column);
  });
}

/** A column is as wide as its first single cell says, or like the others. */
function columnShares(blocks: RichTextBlock[], starts: number[]): number[] {
  const said = new Map<number, number>();
  for (const { column, cellAttr } of blocks.flatMap((block) => tableCellOf(block) ?? [])) {
    const width = Number.parseFloat(String(cellAttr?.width));
    if (Number(cellAttr?.colSpan ?? 1) === 1 && width > 0 && !said.has(Number(column))) said.set(Number(column), width);
  }
  const widths = starts.map((start) => said.get(start));
  const known = widths.filter((width) => width !== undefined);
  const usual = known.reduce((sum, width) => sum + width, 0) / known.length || 1;
  const total = widths.reduce<number>((sum, width) => sum + (width ?? usual), 0);
  return widths.map((width) => (width ?? usual) / total);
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
