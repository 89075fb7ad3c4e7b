import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../../base/components/AppText';
import { OnlineUserAvatar } from '../../../base/components/OnlineUserAvatar';
import { PersonNames } from '../../../base/components/PersonNames';
import type { Id } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { useAccentColor } from './useAccentColor';

interface Props {
  userId: Id;
  isChosen: boolean;
  onPress: (userId: Id) => void;
}

export const MemberSearchItem = memo(function MemberSearchItem({ userId, isChosen, onPress }: Props) {
  const { titleColor } = useTheme();
  const accent = useAccentColor();
  return (
    <Pressable accessibilityRole="checkbox" aria-checked={isChosen} onPress={() => onPress(userId)} style={styles.row}>
      <OnlineUserAvatar userId={userId} size="large" showOnline />
      <PersonNames userId={userId} color={isChosen ? accent : titleColor} />
      {isChosen ? (
        <AppText text="Đã thêm" style={styles.account} />
      ) : (
        <Ionicons name="ellipse-outline" size={25} aria-hidden color={titleColor} />
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  account: { fontSize: fontSizes.small, color: '#838383' },
});
