import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { AppText } from '../AppText';
import { FileTypeIcon } from '../FileTypeIcon';
import { useLongPressMenu } from '../longPressMenu';
import { FileDownloadModal } from './FileDownloadModal';
import { fileTitle, type AttachedFile } from './files';

interface Props {
  file: AttachedFile;
  /** Colour of the text. */
  color: string;
  colorThread: string;
}

/** A document; a press offers to download it. */
export function FileRow({ file, color, colorThread }: Props) {
  const [modalVisible, setModalVisible] = useState(false);
  const name = fileTitle(file);
  return (
    <>
      <Pressable accessibilityRole="button" accessibilityHint="Tải xuống" onPress={() => setModalVisible(true)} {...useLongPressMenu()} style={styles.row}>
        <FileTypeIcon fileName={name} size={22} color={color} />
        <AppText numberOfLines={2} text={name} style={[styles.name, { color }]} />
      </Pressable>
      <FileDownloadModal {...{ name, file, colorThread, modalVisible }} onHideModal={() => setModalVisible(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 8 },
  name: { flexShrink: 1, minWidth: 0, fontSize: fontSizes.large, textDecorationLine: 'underline' },
});
