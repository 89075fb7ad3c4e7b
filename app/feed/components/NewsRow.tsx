import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { LightText, MediumText, UriImage, type RelativeTime } from '../../base/components';
import type { Id } from '../../base/types';
import { useColumnWidth } from './column';
import { EntryTime } from './EntryTime';

interface Props {
  picture: string | undefined;
  title: string | undefined;
  titleLines?: number;
  /** Where the news is from. */
  origin: unknown;
  entryId?: Id;
  /** Milliseconds since the epoch; 0 shows nothing. */
  time: number;
  Time?: typeof RelativeTime;
  color: string;
  noteColor: string;
  onPress: () => void;
}

/** The row of a piece of news in a list: its picture, its title, and where and when it was. */
export function NewsRow({ picture, title, titleLines = 3, origin, entryId, time, Time, color, noteColor, onPress }: Props) {
  const height = useColumnWidth() / 3.3;
  const size = { width: height, height: height - 30 };
  const note = { color: noteColor };
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.row, { minHeight: height }, pressed && styles.pressed]}>
      {picture ? (
        <UriImage url={picture} styles={[styles.picture, size]} />
      ) : (
        <View aria-hidden style={[styles.picture, styles.standIn, size]}><Ionicons name="newspaper-outline" size={34} color="#7c93c3" /></View>
      )}
      <View style={styles.texts}>
        <MediumText numberOfLines={titleLines} text={title} style={[styles.title, { color }]} />
        <View style={styles.notes}>
          <LightText numberOfLines={1} text={typeof origin === 'string' ? origin : ''} style={[styles.note, styles.origin, note]} />
          <EntryTime entryId={entryId} Time={Time} value={time} style={[styles.note, note]} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, marginHorizontal: 15, paddingVertical: 12.5, borderBottomWidth: 0.65, borderBottomColor: '#ccc' },
  pressed: { opacity: 0.6 },
  picture: { borderRadius: 3 },
  standIn: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e3e9f5' },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6 },
  title: { fontSize: 15, lineHeight: 20 },
  notes: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  note: { fontSize: 11, lineHeight: 18.67 },
  origin: { flexShrink: 1 },
});
