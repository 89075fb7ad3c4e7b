import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../base/components/AppText';
import { BottomSheet } from '../../../base/components/BottomSheet';
import { ImageButton } from '../../../base/components/ImageButton';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { FileFace } from './FileFace';
import type { EntryFile } from './files';

interface Props {
  files: EntryFile[];
  onRemove: (file: EntryFile) => void;
  onClose: () => void;
}

/** Takes out what was to go with a post. */
export const EditImage = ({ files, onRemove, onClose }: Props) => (
  <BottomSheet isTitled label="Tệp đính kèm" onClose={onClose}>
    {files.map((file, index) => (
      <View key={file.data.id} style={styles.row}>
        <FileFace file={file} side={56} />
        <AppText numberOfLines={1} text={file.data.mime.startsWith('image/') ? `Ảnh ${index + 1}` : file.data.name} style={styles.name} />
        <ImageButton icon="trash-outline" label={`Bỏ tệp đính kèm ${index + 1}`} color="#c62828" onPress={() => onRemove(file)} />
      </View>
    ))}
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 6, paddingHorizontal: 20 },
  name: { flex: 1, color: tolm_black, fontSize: fontSizes.large },
});
