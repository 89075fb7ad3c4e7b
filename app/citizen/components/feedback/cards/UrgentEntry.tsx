import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { getEntryThumbnail } from '../../../../feed/components/thumbnail';
import { entrySelector } from '../../../../feed/selectors';
import { CardPicture } from './CardPicture';
import { severityOf } from './severity';
import { useOpenNotice } from './useOpenNotice';

interface Props {
  entryId: Id;
  groupId: Id;
  /** Kind of the list, and the notice's place in it. */
  type: string;
  entryIndex: number;
}

/** An urgent notice as a tile. */
export function UrgentEntry({ entryId, groupId, type, entryIndex }: Props) {
  const isInUrgent = type === 'urgen';
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const open = useOpenNotice(groupId, entryId, 'Thông báo khẩn cấp', 'urgen');
  return (
    <Pressable accessibilityRole="button" onPress={open} style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
      <CardPicture url={getEntryThumbnail(entry)} icon="warning-outline" style={StyleSheet.absoluteFill} />
      {isInUrgent && <View style={styles.badge}><AppText text={severityOf(entryIndex).text} style={styles.severity} /></View>}
      <View style={[styles.band, isInUrgent && styles.low]}>
        <AppText numberOfLines={2} text={entry?.get('data').get('title')} style={styles.title} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: 240, height: 150, marginHorizontal: 7, borderRadius: 5, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
  badge: {
    width: 120,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 5,
    borderBottomRightRadius: 15,
    backgroundColor: '#FF0000',
  },
  severity: { fontSize: 15, fontWeight: '400', color: '#fff' },
  band: { height: 45, padding: 5, backgroundColor: '#FF000047' },
  low: { position: 'absolute', bottom: 0, width: '100%' },
  title: { fontSize: 14, color: '#fff' },
});
