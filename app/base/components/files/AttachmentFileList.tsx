import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../contants/styles';
import type { Id } from '../../types';
import { FileRow } from './FileRow';
import { isMedium } from './files';
import { openDownload } from './openDownload';
import { useAttachedFiles } from './useAttachedFiles';

/** The documents of an entry, a comment or a message. A press downloads one. */
export function AttachmentFileList({ parentId, color }: { parentId: Id; color?: string | undefined }) {
  const { colorNameFileAttach } = useTheme();
  const documents = useAttachedFiles(parentId).filter((file) => !isMedium(file));
  if (documents.length === 0) return null;
  return (
    <View style={styles.list}>
      {documents.map((file) => (
        <FileRow key={file.id} isSmall file={file} color={color ?? colorNameFileAttach} onPress={() => openDownload(file.url)} />
      ))}
    </View>
  );
}

// The names stand in line with what is written above them, and no further from it than other lines.
const styles = StyleSheet.create({ list: { alignItems: 'flex-start', marginHorizontal: -12, marginVertical: -8 } });
