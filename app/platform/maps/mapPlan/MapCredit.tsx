import { StyleSheet, Text } from 'react-native';
import { settings } from '../../../settings';
import { looks } from './looks';

/** Names whose map it is. */
export function MapCredit({ isDark }: { isDark: boolean }) {
  const { street, halo } = looks[isDark ? 'dark' : 'light'];
  return <Text style={[styles.credit, { color: street, backgroundColor: `${halo}b0` }]}>{settings.map.attribution}</Text>;
}

const styles = StyleSheet.create({
  credit: { position: 'absolute', left: 0, bottom: 0, paddingHorizontal: 6, paddingVertical: 2, fontSize: 11, borderTopRightRadius: 4, pointerEvents: 'none' },
});
