import type { MouseEvent as PageMouseEvent, PointerEvent } from 'react';
import type { EditorState } from '../engine';
import type { EditorAccess } from '../host/plugin';
import { columns, endOf, rows, type Cell, type CellRange } from './cells';
import { canMerge, resizeTableColumn, resizeTableRow, type Drawn } from './operations';
import { findTable } from './tables';

interface ChosenCells extends CellRange {
  tableKey: string;
}

/** What can be done at the cell where the menu was opened, or with those that are chosen. */
export interface OpenMenu {
  tableKey: string;
  cell: Cell;
  cells: ChosenCells;
  canMerge: boolean;
  x: number;
  y: number;
}

interface State {
  range?: ChosenCells | undefined;
  menu?: OpenMenu | undefined;
  /** Where a border is being drawn to. */
  guide?: Record<'left' | 'top' | 'width' | 'height', number> | undefined;
}

interface Edge {
  axis: 'row' | 'column';
  /** The line whose end is moved. */
  line: number;
}

const EDGE = 4;

/** What lies over tables. It isn't kept in their elements, which are made anew with each word that is composed in them. */
export class TableTools {
  state: State = {};
  private access!: EditorAccess;
  /** Fingers are too broad for borders: they put the caret into the cell. */
  private canResize = false;
  private anchor: { tableKey: string; row: number; column: number } | undefined;
  private readonly listeners = new Set<() => void>();

  initialize(access: EditorAccess) {
    this.access = access;
    // Wherever the next press is: deleting there must not empty cells that were chosen before.
    const forget = ({ button, target }: MouseEvent) => button === 0 && !(target as Element).closest('[role=menu]') && this.clearRange();
    addEventListener('mousedown', forget, true);
    // Selected text is being dragged, not cells chosen.
    addEventListener('dragstart', () => {
      this.anchor = undefined;
      this.clearRange();
    });
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  private set(change: State) {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }

  clearRange = () => this.state.range && this.set({ range: undefined });
  closeMenu = () => {
    const wasOpen = this.state.menu !== undefined;
    if (wasOpen) this.set({ menu: undefined });
    return wasOpen;
  };

  edit(change: (state: EditorState) => EditorState) {
    this.set({ menu: undefined, range: undefined });
    this.access.edit(change);
  }

  private cellAt(target: EventTarget | null) {
    const element = (target as Element | null)?.closest<HTMLElement>('td[cell-key]');
    const tableKey = element?.closest<HTMLElement>('table')?.dataset.table;
    const table = tableKey && findTable(this.access.getEditorState().getCurrentContent(), tableKey);
    const cell = table && table.cells.find(({ lines }) => lines[0]!.getKey() === element!.dataset.offsetKey?.replace(/-0-0$/, ''));
    return cell ? { element: element!, tableKey: table.key, cells: table.cells, cell } : undefined;
  }

  notePointer = ({ pointerType }: PointerEvent) => void (this.canResize = pointerType === 'mouse');

  press = (event: PageMouseEvent) => {
    if (event.button !== 0) return;
    const found = this.cellAt(event.target);
    if (!found) return;
    const edge = this.canResize && this.edgeAt(event);
    if (edge) {
      event.preventDefault();
      this.resize(event, edge, found.tableKey, found.element.closest('table')!);
      return;
    }
    this.anchor = { tableKey: found.tableKey, row: found.cell.row, column: found.cell.column };
    addEventListener('mouseup', () => (this.anchor = undefined), { once: true });
  };

  /** Over several cells a drag chooses them, not their text. */
  enter = (event: PageMouseEvent) => {
    const found = this.anchor && this.cellAt(event.target);
    if (!found || found.tableKey !== this.anchor!.tableKey) return;
    const { row, column } = this.anchor!;
    const { cell } = found;
    if (!this.state.range && cell.row === row && cell.column === column) return;
    getSelection()?.removeAllRanges();
    this.set({
      range: {
        tableKey: found.tableKey,
        startRow: Math.min(row, cell.row),
        endRow: Math.max(row, cell.row),
        startColumn: Math.min(column, cell.column),
        endColumn: Math.max(column, cell.column),
      },
    });
  };

  /** By the second button, or a long press. */
  openMenu = (event: PageMouseEvent) => {
    const found = this.cellAt(event.target);
    if (!found) return;
    event.preventDefault();
    const { tableKey, cell, cells } = found;
    const { range } = this.state;
    const chosen = range?.tableKey === tableKey
      ? range
      : { tableKey, startRow: cell.row, endRow: cell.row, startColumn: cell.column, endColumn: cell.column };
    this.set({ menu: { tableKey, cell, cells: chosen, canMerge: canMerge(cells, chosen), x: event.clientX, y: event.clientY } });
  };

  showEdge = (event: PageMouseEvent<HTMLElement>) => {
    const edge = this.edgeAt(event);
    event.currentTarget.style.cursor = edge ? (edge.axis === 'row' ? 'ns-resize' : 'ew-resize') : '';
  };

  private edgeAt({ target, clientX, clientY }: PageMouseEvent): Edge | undefined {
    const found = this.cellAt(target);
    if (!found) return undefined;
    const { left, right, top, bottom } = found.element.getBoundingClientRect();
    const { cell } = found;
    const edges: [number, Edge][] = [
      [clientX - left, { axis: 'column', line: cell.column - 1 }],
      [right - clientX, { axis: 'column', line: endOf(cell, columns) - 1 }],
      [clientY - top, { axis: 'row', line: cell.row - 1 }],
      [bottom - clientY, { axis: 'row', line: endOf(cell, rows) - 1 }],
    ];
    return edges.find(([distance, { line }]) => distance < EDGE && line >= 0)?.[1];
  }

  private resize(start: PageMouseEvent, { axis, line }: Edge, tableKey: string, table: HTMLElement) {
    const box = table.getBoundingClientRect();
    const move = ({ clientX, clientY }: MouseEvent) =>
      this.set({
        guide:
          axis === 'row'
            ? { left: box.left, top: clientY, width: box.width, height: 1 }
            : { left: clientX, top: box.top, width: 1, height: box.height },
      });
    const measure = (cell: Cell): Drawn | undefined =>
      table.querySelector(`td[data-offset-key="${cell.lines[0]!.getKey()}-0-0"]`)?.getBoundingClientRect();
    addEventListener('mousemove', move);
    addEventListener(
      'mouseup',
      ({ clientX, clientY }) => {
        removeEventListener('mousemove', move);
        this.set({ guide: undefined });
        const by = Math.round(axis === 'row' ? clientY - start.clientY : clientX - start.clientX);
        if (by === 0) return;
        this.edit((state) =>
          axis === 'row'
            ? resizeTableRow(state, tableKey, line, by, measure)
            : resizeTableColumn(state, tableKey, line, by, measure, box),
        );
      },
      { once: true },
    );
  }
}
