import { StyleSheet, View } from 'react-native';
import { fontSizes, useTheme } from '../../../contants/styles';
import type { Id } from '../../types';
import { UserAccountName } from './UserAccountName';
import { UserFullName } from './UserFullName';

/** Two people may share a name: in lists to choose from, their account tells them apart. */
export function PersonNames({ userId, color }: { userId: Id; color: string }) {
  const { colorFonText } = useTheme();
  return (
    <View style={styles.names}>
      <UserFullName userId={userId} numberOfLines={2} style={{ fontSize: fontSizes.large, color }} />
      <UserAccountName userId={userId} numberOfLines={1} style={{ fontSize: fontSizes.small, color: colorFonText }} />
    </View>
  );
}

const styles = StyleSheet.create({ names: { flex: 1 } });
