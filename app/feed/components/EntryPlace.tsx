import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import type { AppNavigation } from '../../shell/navigation/types';
import { entrySelector } from '../selectors';

/** Where it is, as whoever wrote it has said. A link shows it on the map. */
export function EntryPlace({ entryId, isLink }: { entryId: Id; isLink: boolean }) {
  const navigation = useNavigation<AppNavigation>();
  const { titleColor, colorPlaceLink } = useTheme();
  const address = useSelector((state: RootState) => entrySelector.getAddress(state, entryId));
  const extend = useSelector((state: RootState) => entrySelector.getExtend(state, entryId));
  if (!address || !extend) return null;
  // Spelt as all clients write it.
  const [latitude, longitude] = [extend.get('latitude'), extend.get('longtitude')].map((degrees) => Number(degrees) || 0) as [number, number];
  const opens = isLink && (latitude !== 0 || longitude !== 0);
  const color = opens ? colorPlaceLink : titleColor;
  return (
    <Pressable
      accessibilityRole={opens ? 'link' : 'text'}
      disabled={!opens}
      onPress={() => navigation.navigate('GoogleMap', { address: { address, latitude, longitude } })}
      style={({ pressed }) => [styles.place, opens && styles.target, pressed && styles.pressed]}
    >
      <AppText text="Địa điểm :" style={[styles.small, styles.label, { color: titleColor }]} />
      <AppText text={address} style={[styles.small, styles.address, { color }, opens && styles.link]} />
      {opens && <Ionicons name="location-outline" size={16} color={color} aria-hidden />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', gap: 5 },
  // Easy to hit, and still close to what stands around it.
  target: { marginVertical: -13, paddingVertical: 13 },
  pressed: { opacity: 0.6 },
  small: { fontSize: fontSizes.small },
  label: { flexShrink: 0 },
  // However long a word is.
  address: { flexShrink: 1, minWidth: 0 },
  link: { textDecorationLine: 'underline' },
});
