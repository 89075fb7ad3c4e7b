import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import type { Id } from '../../types';
import { OnlineUserAvatar } from './OnlineUserAvatar';
import { UserAccountName } from './UserAccountName';

/** A chosen person; a tap takes them out of the choice. */
export const SelectedMemberItem = ({ userId, onRemoveMember }: { userId: Id; onRemoveMember: (userId: Id) => void }) => (
  <Pressable accessibilityRole="button" accessibilityHint="Bỏ chọn" onPress={() => onRemoveMember(userId)} style={styles.member}>
    <OnlineUserAvatar userId={userId} size="large" showOnline says="name" />
    <View style={styles.badge}>
      <Ionicons name="close" size={10} color="#838383" aria-hidden />
    </View>
    <UserAccountName userId={userId} numberOfLines={1} style={styles.account} />
  </Pressable>
);

const styles = StyleSheet.create({
  member: { width: 60, alignItems: 'center', paddingTop: 4, gap: 4 },
  badge: { position: 'absolute', top: 0, right: 6, width: 16, height: 16, borderRadius: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  account: { width: 60, textAlign: 'center', fontSize: fontSizes.small, color: '#808080' },
});
