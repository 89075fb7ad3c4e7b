import { useSyncExternalStore, type MouseEvent } from 'react';
import classes from '../styles/table.module.css';
import type { EditorState } from '../engine';
import {
  addTableColumnLeft,
  addTableColumnRight,
  addTableRowAbove,
  addTableRowBelow,
  deleteTableColumns,
  deleteTableRows,
  mergeTableCells,
  splitTableCells,
} from './operations';
import type { OpenMenu, TableTools } from './TableTools';

type Entry = [label: string, change: (state: EditorState) => EditorState];

const entriesOf = ({ tableKey, cell, cells, canMerge }: OpenMenu): Entry[] => {
  const { row, column, attributes } = cell;
  return [
    ['Thêm hàng phía trên', (state) => addTableRowAbove(state, tableKey, row)],
    ['Thêm hàng phía dưới', (state) => addTableRowBelow(state, tableKey, row)],
    ['Thêm cột bên trái', (state) => addTableColumnLeft(state, tableKey, column, attributes.width)],
    ['Thêm cột bên phải', (state) => addTableColumnRight(state, tableKey, column, attributes.width)],
    ...(canMerge ? [['Hợp nhất ô', (state) => mergeTableCells(state, tableKey, cells)] satisfies Entry] : []),
    ['Tách ô về ban đầu', (state) => splitTableCells(state, tableKey, cells)],
    ['Xóa hàng', (state) => deleteTableRows(state, tableKey, cells)],
    ['Xóa cột', (state) => deleteTableColumns(state, tableKey, cells)],
  ];
};

const ENTRY_HEIGHT = 44;
const WIDTH = 200;

/** What lies over the tables: the menu of a cell, and where a border is being drawn to. */
export function TableOverlay({ tools }: { tools: TableTools }) {
  const { menu, guide } = useSyncExternalStore(tools.subscribe, () => tools.state);
  if (guide) return <div className={classes.guide} style={guide} />;
  if (!menu) return null;
  const entries = entriesOf(menu);
  const left = Math.max(0, Math.min(menu.x, innerWidth - WIDTH));
  const top = Math.max(0, Math.min(menu.y, innerHeight - entries.length * ENTRY_HEIGHT));
  const close = (event: MouseEvent) => {
    event.preventDefault();
    tools.closeMenu();
  };
  return (
    // A press must not take the caret out of the text.
    <div className={classes.mask} onMouseDown={(event) => event.preventDefault()} onClick={close} onContextMenu={close}>
      <div role="menu" aria-label="Bảng" className={classes.menu} style={{ left, top, width: WIDTH }}>
        {entries.map(([label, change]) => (
          <button key={label} type="button" role="menuitem" className={classes.entry} style={{ height: ENTRY_HEIGHT }} onClick={() => tools.edit(change)}>
            {label}
          </button>
        ))}
      </div>
    </div>
  );
}
