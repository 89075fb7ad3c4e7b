import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { FileFace } from './FileFace';
import type { EntryFile } from './files';

interface Props {
  files: EntryFile[];
  /** Length of a tile's side. */
  side: number;
  onRemove: (file: EntryFile) => void;
}

export const FileTiles = ({ files, side, onRemove }: Props) => (
  <View style={styles.tiles}>
    {files.map((file, index) => (
      <View key={file.data.id} style={styles.tile}>
        <FileFace file={file} side={side} />
        <Pressable accessibilityRole="button" accessibilityLabel={`Bỏ tệp đính kèm ${index + 1}`} onPress={() => onRemove(file)} style={styles.remove}>
          <View style={styles.mark}>
            <Ionicons name="close-circle" size={20} color="#d32f2f" />
          </View>
        </Pressable>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { marginRight: 1, marginBottom: 2 },
  // A finger needs more room than the mark takes.
  remove: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'flex-end', padding: 4 },
  mark: { borderRadius: 10, backgroundColor: '#fff' },
});
