import { ScrollView, StyleSheet, View } from 'react-native';
import { MapButton } from '../../../base/components/map';
import type { Id } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { EntryCard } from '../../../feed/components/EntryCard';
import { SeenListModal } from '../../../feed/components/SeenListModal';
import { INTERNAL_EDITION, groupIdGopY, nameApp } from '../../../settings/editions';

/** The entry of a report, over the map that shows where it is. */
export function MapEntryCard({ entryId, onClose }: { entryId: Id; onClose: () => void }) {
  const { backGroundHeaderApp } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: backGroundHeaderApp }]}>
      <ScrollView tabIndex={0}>
        <EntryCard mode="full" entryId={entryId} parentId={groupIdGopY} />
        {nameApp === INTERNAL_EDITION && <SeenListModal parentId={entryId} style={styles.seen} />}
      </ScrollView>
      <MapButton icon="close" label="Đóng bài viết" onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', top: 0, left: 0, right: 0, maxHeight: '100%', borderRadius: 15, overflow: 'hidden', boxShadow: '0 2px 12px rgba(0, 0, 0, 0.4)' },
  seen: { marginHorizontal: 15 },
  close: { position: 'absolute', top: 3, right: 3 },
});
