import { useSyncExternalStore, type MouseEvent } from 'react';
import type { EditorState } from '../engine';
import { Icon } from '../Icon';
import classes from '../styles/table.module.css';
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

const icons = {
  'Thêm hàng phía trên': 'M4 12h16v8H4zM12 12v8M12 2v7M8.5 5.5h7',
  'Thêm hàng phía dưới': 'M4 4h16v8H4zM12 4v8M12 15v7M8.5 18.5h7',
  'Thêm cột bên trái': 'M12 4h8v16h-8zM12 12h8M2 12h7M5.5 8.5v7',
  'Thêm cột bên phải': 'M4 4h8v16H4zM4 12h8M15 12h7M18.5 8.5v7',
  'Hợp nhất ô': 'M3 4h18v16H3zM5 12h5M8 9.5l2.5 2.5L8 14.5M19 12h-5M16 9.5L13.5 12l2.5 2.5',
  'Tách ô về ban đầu': 'M3 4h18v16H3zM12 4v16M8.5 9.5L6 12l2.5 2.5M15.5 9.5L18 12l-2.5 2.5',
  'Xóa hàng': 'M4 4h16v7H4zM9 15l6 6M15 15l-6 6',
  'Xóa cột': 'M4 4h7v16H4zM15 9l6 6M21 9l-6 6',
};

type Entry = [label: keyof typeof icons, change: (state: EditorState) => EditorState];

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
const WIDTH = 220;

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
            <Icon path={icons[label]} />
            <span className={classes.label}>{label}</span>
          </button>
        ))}
      </div>
    </div>
  );
}
