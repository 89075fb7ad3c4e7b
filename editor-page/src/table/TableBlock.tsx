import { useSyncExternalStore, type ReactNode } from 'react';
import type { ContentBlock } from '../engine';
import type { BlockGroup } from '../host/plugin';
import { cellFrom, isIn } from './cells';
import type { TableTools } from './TableTools';
import { tableKeyOf } from './tables';

interface Props {
  children: ReactNode;
  block: ContentBlock;
  'data-offset-key': string;
}

/** Documents may come from anybody: only a size goes through as one. */
const sizeOf = (value: unknown) => (/^\d{1,5}(?:\.\d+)?%?$/.test(String(value).replace(/px$/, '')) ? String(value).replace(/px$/, '') : undefined);
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

const groups = new WeakMap<TableTools, Record<'table' | 'row' | 'cell', BlockGroup['component']>>();

function componentsFor(tools: TableTools) {
  const present = groups.get(tools);
  if (present) return present;
  const made = {
    table: ({ children, block, 'data-offset-key': offsetKey }: Props) => (
      <table
        role="presentation"
        className="public-EditorStyleDefault-table"
        data-table={tableKeyOf(block)}
        data-offset-key={offsetKey}
        width={sizeOf(block.getData().get('tableAttr')?.width)}
        onPointerDown={tools.notePointer}
        onMouseDown={tools.press}
        onMouseOver={tools.enter}
        onMouseMove={tools.showEdge}
        onContextMenu={tools.openMenu}
      >
        <tbody data-offset-key={offsetKey}>{children}</tbody>
      </table>
    ),
    row: ({ children, block, 'data-offset-key': offsetKey }: Props) => (
      <tr data-offset-key={offsetKey} style={{ verticalAlign: textOf(block.getData().get('rowAttr')?.valign) }}>
        {children}
      </tr>
    ),
    cell: function TableCell({ children, block, 'data-offset-key': offsetKey }: Props) {
      const range = useSyncExternalStore(tools.subscribe, () => tools.state.range);
      const { row, column, rowSpan, colSpan, attributes } = cellFrom(block);
      const isChosen = range?.tableKey === tableKeyOf(block) && isIn({ row, column }, range!);
      return (
        <td
          role="presentation"
          className={`public-EditorStyleDefault-table-cell${isChosen ? ' public-EditorStyleDefault-table-cell-selected' : ''}`}
          data-offset-key={offsetKey}
          cell-key={block.getData().get('cellKey') ?? ''}
          rowSpan={rowSpan}
          colSpan={colSpan}
          width={sizeOf(attributes.width)}
          height={sizeOf(attributes.height)}
          style={isChosen ? undefined : { backgroundColor: textOf(attributes.bgcolor) }}
        >
          {children}
        </td>
      );
    },
  };
  groups.set(tools, made);
  return made;
}

export function tableGroups(block: ContentBlock, tools: TableTools): BlockGroup[] | undefined {
  const key = tableKeyOf(block);
  if (!key) return undefined;
  const { table, row, cell } = componentsFor(tools);
  const place = block.getData();
  return [
    { name: `table ${key}`, component: table },
    { name: `row ${place.get('row')}`, component: row },
    { name: `cell ${place.get('column')}`, component: cell },
  ];
}
