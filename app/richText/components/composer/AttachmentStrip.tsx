import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { FileFace } from './FileFace';
import type { EntryFile } from './files';

interface Props {
  files: EntryFile[];
  /** Any of them leads to the list in which they can be taken out. */
  onPress: () => void;
}

const IN_ROW = 4;

/** What goes with a post, below its text. */
export function AttachmentStrip({ files, onPress }: Props) {
  const { width, height } = useWindowDimensions();
  // Above a keyboard most of the room is for the text.
  const side = Math.round(Math.min(width / IN_ROW, height / 8)) - 1;
  if (files.length === 0) return null;
  return (
    // More than two rows would leave no room to write.
    <ScrollView style={{ flexGrow: 0, flexShrink: 0, maxHeight: 1.5 * side }} contentContainerStyle={styles.strip}>
      {files.map((file, index) => (
        <Pressable
          key={file.data.id}
          accessibilityRole="button"
          accessibilityLabel={`Tệp đính kèm ${index + 1}`}
          onPress={onPress}
          style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
        >
          <FileFace file={file} side={side} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { marginRight: 1, marginBottom: 2 },
  pressed: { opacity: 0.6 },
});
