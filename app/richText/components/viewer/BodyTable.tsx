import { ScrollView, StyleSheet, View } from 'react-native';
import type { RichTextBlock } from '../../document';
import { tableRows } from '../../tableRows';
import { BodyBlocks, type RichTextBodyProps } from './RichTextBody';
import { colorOr } from './runStyles';

/** A narrower column can't be read; the table then scrolls sideways. */
const NARROWEST = 72;

export function BodyTable({ blocks, ...rest }: RichTextBodyProps & { blocks: RichTextBlock[] }) {
  return (
    <ScrollView horizontal contentContainerStyle={styles.content}>
      <View style={styles.table}>
        {tableRows(blocks).map((cells, row) => (
          <View key={row} style={styles.row}>
            {cells.map(({ column, columns, width, color, blocks: lines }) => (
              <View
                key={column}
                style={[
                  styles.cell,
                  // All rows share what is left in the same way, so their columns stand below each other.
                  { flexBasis: NARROWEST * columns, flexGrow: width || columns, backgroundColor: colorOr(color) },
                  lines.length === 0 && styles.continued,
                ]}
              >
                {lines.length > 0 && <BodyBlocks {...rest} widthContainer={NARROWEST * columns} blocks={plain(lines)} />}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/** As they would stand outside a table. */
const plain = (blocks: RichTextBlock[]) => blocks.map((block) => ({ ...block, data: {} }));

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  table: { flexGrow: 1, borderWidth: 0.5, borderColor: '#8e8e8e80' },
  row: { flexDirection: 'row' },
  cell: { minWidth: NARROWEST, padding: 6, borderWidth: 0.5, borderColor: '#8e8e8e80' },
  continued: { borderTopWidth: 0 },
});
