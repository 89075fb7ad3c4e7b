// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- here it learns to do without a row
import { LegendList, type LegendListProps, type LegendListRef, type LegendListRenderItemProps } from '@legendapp/list/react-native';
import { useCallback, type ReactNode, type Ref } from 'react';
import type { Id } from '../../types';
import { Contained } from '../Contained';

type Props<Row> = Omit<LegendListProps<Row>, 'renderItem' | 'data' | 'children'> & {
  ref?: Ref<LegendListRef>;
  data: Row[];
  renderItem: (row: LegendListRenderItemProps<Row>) => ReactNode;
};

const idOf = (row: Id | { key: string; id?: Id }) => (typeof row === 'string' ? row : row.id) ?? '';

/** Rows of any height that hold their place while others come: ids, or whatever else names its record. */
export function RowList<Row extends Id | { key: string; id?: Id }>({ renderItem, ...list }: Props<Row>) {
  const renderRow = useCallback(
    (row: LegendListRenderItemProps<Row>) => <Contained recordId={idOf(row.item)}>{renderItem(row)}</Contained>,
    [renderItem],
  );
  return <LegendList {...list} renderItem={renderRow} />;
}
