import { ScrollView, useWindowDimensions } from 'react-native';
import { FileTiles } from './FileTiles';
import type { EntryFile } from './files';

interface Props {
  files: EntryFile[];
  onRemove: (file: EntryFile) => void;
}

const IN_ROW = 4;
/** A smaller tile would be all button: whoever touches it would take the file out. */
const SMALLEST = 76;

/** What goes with a post, below its text. */
export function AttachmentStrip({ files, onRemove }: Props) {
  const { width, height } = useWindowDimensions();
  // Above a keyboard most of the room is for the text.
  const side = Math.max(SMALLEST, Math.round(Math.min(width / IN_ROW, height / 8)) - 1);
  if (files.length === 0) return null;
  return (
    // More than two rows would leave no room to write.
    <ScrollView style={{ flexGrow: 0, flexShrink: 0, maxHeight: 1.5 * side }}>
      <FileTiles {...{ files, side, onRemove }} />
    </ScrollView>
  );
}
