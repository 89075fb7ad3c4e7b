import { Pressable, StyleSheet, View } from 'react-native';
import { toggled } from '../../../base/components/buttons/toggled';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes } from '../../../contants/styles';

export interface StateCount {
  label: string;
  color: string;
  count: number;
  /** Whether the map shows only these. */
  isActive: boolean;
  onPress: () => void;
}

interface Props {
  counts: StateCount[];
  /** Below the map in two rows, or on it as a column. */
  place: 'below' | 'onMap';
}

/** How many reports have come how far. A press shows only those, another one all again. */
export const StateCounts = ({ counts, place }: Props) => (
  <View style={styles[place]}>
    {counts.map(({ label, color, count, isActive, onPress }) => (
      <Pressable
        key={label}
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${count}`}
        {...toggled(isActive)}
        onPress={onPress}
        style={({ pressed }) => [place === 'below' ? styles.cell : styles.row, isActive && styles[`${place}Active`], pressed && styles.pressed]}
      >
        {place === 'below' ? (
          <>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <AppText numberOfLines={1} text={label} style={[styles.label, { color }]} />
            <AppText text={String(count)} style={styles.count} />
          </>
        ) : (
          <>
            <AppText text={label} style={styles.rowLabel} />
            <View style={[styles.disc, { backgroundColor: color }]}><AppText text={String(count)} style={styles.discCount} /></View>
          </>
        )}
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  below: {
    flexDirection: 'row', flexWrap: 'wrap', padding: 6, borderRadius: 12, backgroundColor: '#fff', boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
  },
  cell: { width: '50%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10, borderRadius: 8 },
  belowActive: { backgroundColor: '#D0D0D0' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { flex: 1, fontSize: fontSizes.small },
  count: { fontSize: fontSizes.large, color: '#000' },
  onMap: { width: 100, borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.6)', overflow: 'hidden' },
  row: { minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 3 },
  onMapActive: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  rowLabel: { fontSize: 13, color: '#fff' },
  disc: { minWidth: 26, height: 26, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: 13 },
  discCount: { fontSize: 13, color: '#fff' },
  pressed: { opacity: 0.6 },
});
