import { newBlock, recordOr, type TableCellData } from '../../../app/richText/document';
import { genKey, readContent, withData, type ContentBlock } from '../engine';

type CellAttributes = TableCellData['cellAttr'];

/** A cell covers as many rows and columns of the grid as its spans say. */
export interface Cell {
  row: number;
  column: number;
  rowSpan: number;
  colSpan: number;
  attributes: Omit<CellAttributes, 'rowSpan' | 'colSpan'>;
  rowAttributes: TableCellData['rowAttr'];
  /** One block for each line; none yet in a new cell. */
  lines: ContentBlock[];
}

/** Positions in the grid, both ends included. */
export interface CellRange {
  startRow: number;
  endRow: number;
  startColumn: number;
  endColumn: number;
}

/** What is said of rows holds for columns, too. */
export interface Axis {
  at: 'row' | 'column';
  span: 'rowSpan' | 'colSpan';
}
export const rows: Axis = { at: 'row', span: 'rowSpan' };
export const columns: Axis = { at: 'column', span: 'colSpan' };

export const endOf = (cell: Cell, { at, span }: Axis) => cell[at] + cell[span];

export const isIn = ({ row, column }: Pick<Cell, 'row' | 'column'>, range: CellRange) =>
  row >= range.startRow && row <= range.endRow && column >= range.startColumn && column <= range.endColumn;

export const byPlace = (one: Cell, other: Cell) => one.row - other.row || one.column - other.column;

export const emptyCell = (model: Cell, place: Partial<Cell>): Cell => ({ ...model, rowAttributes: { valign: 'top' }, ...place, lines: [] });

/** A row or column more at that border. Cells across it grow; beside the others stand copies of them. */
export function insertLine(cells: Cell[], axis: Axis, border: number, neighbours: Cell[]): Cell[] {
  const moved = cells.map((cell) => {
    if (cell[axis.at] >= border) return { ...cell, [axis.at]: cell[axis.at] + 1 };
    return endOf(cell, axis) > border ? { ...cell, [axis.span]: cell[axis.span] + 1 } : cell;
  });
  return [...moved, ...neighbours.map((cell) => emptyCell(cell, { [axis.at]: border, [axis.span]: 1 }))];
}

/** Cells that begin in the deleted rows or columns go with their text. Where they reach further, an empty cell stays. */
export function deleteLines(cells: Cell[], axis: Axis, first: number, last: number): Cell[] {
  const count = last - first + 1;
  return cells.flatMap((cell) => {
    const [start, end] = [cell[axis.at], endOf(cell, axis)];
    if (start > last) return [{ ...cell, [axis.at]: start - count }];
    if (start >= first) return end > last + 1 ? [emptyCell(cell, { [axis.at]: first, [axis.span]: end - last - 1 })] : [];
    return end > first ? [{ ...cell, [axis.span]: cell[axis.span] - (Math.min(end - 1, last) - first + 1) }] : [cell];
  });
}

/** Rows and columns in which no cell begins can't be told from those before them. */
export function joinLines(cells: Cell[], axis: Axis): Cell[] {
  const begun = [...new Set(cells.map((cell) => cell[axis.at]))].sort((one, other) => one - other);
  const placeOf = (line: number) => {
    const place = begun.findIndex((start) => start >= line);
    return place === -1 ? begun.length : place;
  };
  return cells.map((cell) => {
    const at = placeOf(cell[axis.at]);
    return { ...cell, [axis.at]: at, [axis.span]: placeOf(endOf(cell, axis)) - at };
  });
}

/** Nobody merges more, and a table may claim anything. */
const LARGEST_SPAN = 200;
const spanOf = (value: unknown) => Math.min(Math.max(Math.trunc(Number(value)) || 1, 1), LARGEST_SPAN);

export function cellFrom(line: ContentBlock): Cell {
  const { row, column, cellAttr, rowAttr } = line.getData().toObject() as TableCellData;
  const { rowSpan, colSpan, ...attributes } = recordOr(cellAttr) as CellAttributes;
  return {
    row: Number(row) || 0,
    column: Number(column) || 0,
    rowSpan: spanOf(rowSpan),
    colSpan: spanOf(colSpan),
    attributes,
    rowAttributes: recordOr(rowAttr),
    lines: [line],
  };
}

export const emptyLine = (data: object): ContentBlock => readContent({ blocks: [newBlock('', { data: { ...data } })], entityMap: [] }).getFirstBlock();

/** The blocks of a cell. Those on which nothing has changed stay the very same. */
export function linesOf(cell: Cell, table: Pick<TableCellData, 'tableKey' | 'tableAttr'>): ContentBlock[] {
  const { row, column, rowSpan, colSpan, attributes, rowAttributes, lines } = cell;
  const data = { inTableCell: true, ...table, row, column, cellAttr: { ...attributes, rowSpan, colSpan }, rowAttr: rowAttributes };
  if (lines.length === 0) return [emptyLine({ ...data, cellKey: genKey() })];
  return lines.map((line) => {
    const { cellKey, ...present } = line.getData().toObject();
    if (JSON.stringify(sorted(present)) === JSON.stringify(sorted(data))) return line;
    return withData(line, { ...data, ...(cellKey && { cellKey }) });
  });
}

const sorted = (data: object): unknown =>
  Object.entries(data)
    .map(([name, value]) => [name, typeof value === 'object' && value !== null ? sorted(value) : value])
    .sort(([one], [other]) => (String(one) < String(other) ? -1 : 1));

/**
 * Puts cells where a browser would draw them, so that they fill the whole grid and none lies over another. Tables from
 * outside needn't be so; every other table stays as it is.
 */
export function fillGrid(cells: Cell[]): Cell[] {
  const numbers = [...new Set(cells.map(({ row }) => row))].sort((one, other) => one - other);
  /** The row from which on each column is free again. */
  const freeFrom: number[] = [];
  const isFree = (column: number, row: number) => (freeFrom[column] ?? 0) <= row;
  const placed = numbers.flatMap((number, row) => {
    let column = 0;
    const inRow = cells.filter((cell) => cell.row === number).sort(byPlace);
    return inRow.map((cell): Cell => {
      while (!isFree(column, row)) column += 1;
      const start = column;
      const rowSpan = Math.min(cell.rowSpan, numbers.length - row);
      do freeFrom[column++] = row + rowSpan;
      while (column - start < cell.colSpan && isFree(column, row));
      return { ...cell, row, column: start, rowSpan, colSpan: column - start };
    });
  });
  const joined = joinLines(placed, columns);
  return joinLines([...joined, ...gapsIn(joined, numbers.length)], rows);
}

/** One empty cell for each gap in a row. */
function gapsIn(cells: Cell[], rowCount: number): Cell[] {
  const width = Math.max(...cells.map((cell) => endOf(cell, columns)));
  return Array.from({ length: rowCount }, (_, row) => {
    const inRow = cells.filter((cell) => cell.row <= row && endOf(cell, rows) > row).sort((one, other) => one.column - other.column);
    let column = 0;
    const gaps: Cell[] = [];
    const taken = inRow.map((cell) => ({ column: cell.column, end: endOf(cell, columns) }));
    for (const { column: next, end } of [...taken, { column: width, end: width }]) {
      if (next > column) gaps.push(emptyCell({ ...cells[0]!, attributes: {} }, { row, column, rowSpan: 1, colSpan: next - column }));
      column = Math.max(column, end);
    }
    return gaps;
  }).flat();
}
