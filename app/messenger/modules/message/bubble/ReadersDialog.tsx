import type { OrderedSet } from 'immutable';
import { StyleSheet, View } from 'react-native';
import { MediumText, ModalWrapper, OnlineUserAvatar, PersistentVirtualList, UserFullName } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, tolm_black } from '../../../../contants/styles';

interface Props {
  userIds: OrderedSet<Id>;
  isVisible: boolean;
  onClose: () => void;
}

/** Everybody who has seen a message. */
export const ReadersDialog = ({ userIds, isVisible, onClose }: Props) => (
  <ModalWrapper mode="center" label="Đã xem" isVisible={isVisible} onBackdropPress={onClose} onBackButtonPress={onClose}>
    <View style={styles.dialog}>
      <MediumText accessibilityRole="header" text="Đã xem" style={styles.title} />
      <PersistentVirtualList tabIndex={0} data={userIds.toList()} renderItem={({ item }) => <Reader userId={item} />} />
    </View>
  </ModalWrapper>
);

const Reader = ({ userId }: { userId: Id }) => (
  <View style={styles.reader}>
    <OnlineUserAvatar userId={userId} showOnline={false} />
    <UserFullName userId={userId} numberOfLines={1} style={styles.name} />
  </View>
);

const styles = StyleSheet.create({
  dialog: { width: '80%', maxWidth: 420, maxHeight: '50%', paddingVertical: 16, borderRadius: 16, backgroundColor: '#fff' },
  title: { paddingHorizontal: 20, paddingBottom: 8, fontSize: fontSizes.large, color: tolm_black },
  reader: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 56, paddingHorizontal: 20 },
  name: { flexShrink: 1, fontSize: fontSizes.large, color: tolm_black },
});
