import { StyleSheet } from 'react-native';
import { fontSizes } from '../../../contants/styles';

/** A row of the share picker: avatar, name, send button. */
export const shareRowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 16, gap: 12 },
  avatar: { width: 48, height: 48, borderRadius: 24, overflow: 'hidden', backgroundColor: '#e8eaf6' },
  names: { flex: 1 },
  name: { fontSize: fontSizes.large },
});
