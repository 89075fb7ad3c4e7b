import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeContext, themePalettes, useTheme } from '../../../contants/styles';
import type { RichTextBlock } from '../../document';
import { tableRows } from '../../tableRows';
import { ROOM } from './BodyMedia';
import { BodyBlocks, type RichTextBodyProps } from './RichTextBody';
import { colorOr } from './runStyles';

/** A narrower column can't be read; the table then scrolls sideways. */
const NARROWEST = 72;

export function BodyTable({ blocks, widthContainer = ROOM, ...rest }: RichTextBodyProps & { blocks: RichTextBlock[] }) {
  const theme = useTheme();
  const rows = tableRows(blocks);
  const columns = Math.max(...rows.map((cells) => cells.reduce((sum, cell) => sum + cell.columns, 0)));
  return (
    <ScrollView horizontal>
      <View style={[styles.table, { width: Math.max(widthContainer, NARROWEST * columns) }]}>
        {rows.map((cells, row) => (
          <View key={row} style={styles.row}>
            {cells.map(({ column, columns: span, width, color, blocks: lines }) => (
              <View
                key={column}
                style={[
                  styles.cell,
                  // All rows share what is left in the same way, so their columns stand below each other.
                  { flexBasis: NARROWEST * span, flexGrow: width || span, backgroundColor: colorOr(color) },
                  lines.length === 0 && styles.continued,
                ]}
              >
                {/* Cells are coloured for black letters. */}
                <ThemeContext value={colorOr(color) ? themePalettes.light : theme}>
                  {lines.length > 0 && <BodyBlocks {...rest} widthContainer={NARROWEST * span} blocks={plain(lines)} />}
                </ThemeContext>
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
  table: { borderWidth: 0.5, borderColor: '#8e8e8e80' },
  row: { flexDirection: 'row' },
  cell: { minWidth: NARROWEST, padding: 6, borderWidth: 0.5, borderColor: '#8e8e8e80' },
  continued: { borderTopWidth: 0 },
});
