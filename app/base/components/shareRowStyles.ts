import { StyleSheet } from 'react-native';
import { fontSizes } from '../../contants/styles';

/** A row of the share picker: avatar, name, send button. */
export const shareRowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 12, gap: 12 },
  avatar: { width: 48, height: 48 },
  name: { flexShrink: 1, maxWidth: 165, fontSize: fontSizes.large },
  send: { marginLeft: 'auto' },
});
