import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { AppText } from '../texts/AppText';
import { fileTitle, type AttachedFile } from './files';
import { FileTypeIcon } from './FileTypeIcon';

interface Props extends PressableProps {
  file: AttachedFile;
  /** Colour of icon and text. */
  color: string;
  /** Many of them stand below each other. */
  isSmall?: boolean;
}

/** A document by its kind and name. */
export function FileRow({ file, color, isSmall = false, ...press }: Props) {
  const name = fileTitle(file);
  return (
    <Pressable accessibilityRole="button" accessibilityHint="Tải xuống" style={styles.row} {...press}>
      <FileTypeIcon fileName={name} size={isSmall ? 15 : 22} color={color} />
      <AppText numberOfLines={isSmall ? 1 : 2} text={name} style={[styles.name, isSmall ? styles.small : styles.large, { color }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 8 },
  name: { flexShrink: 1, minWidth: 0 },
  small: { fontSize: fontSizes.small },
  large: { fontSize: fontSizes.large, textDecorationLine: 'underline' },
});
