import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../contants/styles';
import { Pulse } from './Pulse';

/** Stands where a feed entry will come. */
export function EntryLoadingPlaceholder() {
  const theme = useTheme();
  const fill = { backgroundColor: theme.backGroundEntryLoading };
  return (
    <View
      style={[
        styles.entry,
        { borderBottomWidth: theme.borderBottomWidthEntry, borderBottomColor: theme.borderBottomColorEntry },
      ]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Đang tải"
    >
      <Pulse>
        <View style={styles.header}>
          <View style={[styles.avatar, fill]} />
          <View style={styles.author}>
            <View style={[styles.bar, styles.name, fill]} />
            <View style={styles.details}>
              <View style={[styles.bar, styles.detail, fill]} />
              <View style={[styles.bar, styles.detail, fill]} />
            </View>
          </View>
        </View>
        <View style={[styles.body, fill]} />
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { marginVertical: 10 },
  header: { flexDirection: 'row', marginHorizontal: 10, marginBottom: 10 },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  author: { flex: 1, marginLeft: 10 },
  bar: { height: 20, borderRadius: 10 },
  name: { width: 200, maxWidth: '100%', marginBottom: 2 },
  details: { flexDirection: 'row', gap: 10 },
  detail: { width: 50 },
  body: { height: 200, borderRadius: 10, marginHorizontal: 10, marginBottom: 10 },
});
