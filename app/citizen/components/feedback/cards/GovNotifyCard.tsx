import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BoldText } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { getEntryThumbnail } from '../../../../feed/components/thumbnail';
import { entrySelector } from '../../../../feed/selectors';
import { CardPicture } from './CardPicture';
import { useOpenNotice } from './useOpenNotice';

interface Props {
  entryId: Id;
  groupId: Id;
  /** Its title stands above it already. */
  isInUrgent?: boolean;
}

/** The picture of a notice, with its title across the lower edge. */
export function GovNotifyCard({ entryId, groupId, isInUrgent = false }: Props) {
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const open = useOpenNotice(groupId, entryId);
  const title = entry?.get('data').get('title') ?? '';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={open}
      style={({ pressed }) => [isInUrgent ? styles.urgent : styles.card, pressed && styles.pressed]}
    >
      <CardPicture url={getEntryThumbnail(entry)} icon="notifications-outline" style={{ width: '100%', height: 190, borderRadius: isInUrgent ? 0 : 15 }} />
      {!isInUrgent && <View style={styles.footer}><BoldText numberOfLines={2} text={title} style={styles.title} /></View>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 6, marginHorizontal: 4 },
  urgent: { marginTop: 10, marginBottom: 6 },
  pressed: { opacity: 0.7 },
  footer: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 100,
    justifyContent: 'flex-end',
    paddingHorizontal: 20,
    paddingBottom: 35,
    borderBottomLeftRadius: 15,
    borderBottomRightRadius: 15,
    backgroundColor: '#9c2436cc',
  },
  title: { fontSize: 17, textTransform: 'uppercase', color: '#FFFF00' },
});
