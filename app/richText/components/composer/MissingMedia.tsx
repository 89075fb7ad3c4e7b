import { StyleSheet, View } from 'react-native';
import { TextButton } from '../../../base/components';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes } from '../../../contants/styles';

interface Props {
  names: string;
  onRetry: () => void;
  onDrop: () => void;
}

/** Names the pictures and films that did not come into the text. It stays until its writer has decided. */
export const MissingMedia = ({ names, onRetry, onDrop }: Props) => (
  <View accessibilityRole="alert" style={styles.bar}>
    <AppText text={`Chưa tải lên được ${names}`} style={styles.text} />
    <TextButton text="Thử lại" onPress={onRetry} />
    <TextButton text="Bỏ" color="#616161" onPress={onDrop} />
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: '#fdecea' },
  text: { flex: 1, color: '#b3261e', fontSize: fontSizes.small },
});
