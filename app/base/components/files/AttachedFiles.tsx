import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { useTheme } from '../../../contants/styles';
import { getColorTheme } from '../../../session/selectors';
import { listSliceSelectors } from '../../edgeState';
import { objectSelectors } from '../../objectState';
import { bindSelectors } from '../../reducer';
import { stateKeys } from '../../stateKeys';
import type { Id, RootState } from '../../types';
import { FileRow } from './FileRow';
import { isPhoto, isVideo, readFile } from './files';
import { PhotoGrid } from './PhotoGrid';
import { VideoInView } from './VideoInView';

const lists = bindSelectors(listSliceSelectors, [stateKeys.HasAttachment]);
const records = bindSelectors(objectSelectors, [stateKeys.Attachment]);

interface Props {
  /** The entry or comment that has the files. */
  parentId: Id;
  /** The width to fill; without it photos and videos are as small as in a message. */
  width?: number;
}

/** The files of an entry or a comment: first what can be looked at, then the documents. */
export function AttachedFiles({ parentId, width }: Props) {
  const { titleColor } = useTheme();
  const colorThread = useSelector(getColorTheme);
  const ids = useSelector((state: RootState) => lists.getItemIds(state, parentId));
  const attached = useSelector((state: RootState) => ids.toArray().map((id) => records.get(state, id)), shallowEqual);
  const files = useMemo(() => ids.toArray().flatMap((id, index) => readFile(id, attached[index]) ?? []), [ids, attached]);
  if (files.length === 0) return null;

  const photos = files.filter(isPhoto);
  const documents = files.filter((file) => !isPhoto(file) && !isVideo(file));
  const video = { width: width ?? 241, height: Math.round((width ?? 241) * 0.5625) };
  return (
    <View style={styles.files}>
      {photos.length > 0 && <PhotoGrid photos={photos} width={width} />}
      {files.filter(isVideo).map(({ id, url }) => <VideoInView key={id} url={url} style={[styles.video, video]} />)}
      {documents.map((file) => <FileRow key={file.id} file={file} color={titleColor} colorThread={colorThread} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  files: { gap: 4 },
  video: { borderRadius: 10 },
});
