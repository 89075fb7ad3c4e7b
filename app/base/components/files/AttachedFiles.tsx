import { StyleSheet, View } from 'react-native';
import type { Id } from '../../types';
import { AttachmentFileList } from './AttachmentFileList';
import { isPhoto, isVideo } from './files';
import { PhotoGrid } from './PhotoGrid';
import { useAttachedFiles } from './useAttachedFiles';
import { VideoInView } from './VideoInView';

/** The files of a comment, as small as those of a message. */
export function AttachedFiles({ parentId }: { parentId: Id }) {
  const files = useAttachedFiles(parentId);
  const photos = files.filter(isPhoto);
  if (files.length === 0) return null;
  return (
    <View style={styles.files}>
      {photos.length > 0 && <PhotoGrid photos={photos} />}
      {files.filter(isVideo).map(({ id, url }) => <VideoInView key={id} url={url} style={styles.video} />)}
      <AttachmentFileList parentId={parentId} />
    </View>
  );
}

const styles = StyleSheet.create({
  files: { gap: 4 },
  video: { width: 241, height: 141, borderRadius: 10 },
});
