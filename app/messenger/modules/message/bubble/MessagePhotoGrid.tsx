import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { UriImage } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../../../organisation/selectors';
import type { MessageData } from '../../../types';
import { readFiles, type MessageFile } from './files';
import { useLongPressMenu } from './showMenu';
import { photoAddress, photoSize, type Size } from './photoSizes';
import { PhotoViewer } from './PhotoViewer';

interface Props {
  data: MessageData;
  isMe: boolean;
  /** In a quote, a press belongs to the quote. */
  isQuoted?: boolean;
}

const getHasImage = (state: RootState) => companyConfigSelectors.getConfig(state, COMPANY_CONFIG_KEYS.hasImage) !== false;

/** The photos of a message, which take their final place before they have loaded. */
export function MessagePhotoGrid({ data, isMe, isQuoted = false }: Props) {
  const [opened, setOpened] = useState<MessageFile>();
  const photos = readFiles(data);
  const size = photoSize(photos);
  return (
    <View style={[styles.grid, isMe && styles.gridOfMe]}>
      {photos.map((photo) =>
        isQuoted ? <Photo key={photo.id} {...{ photo, size }} /> : <PhotoCell key={photo.id} {...{ photo, size }} onPress={() => setOpened(photo)} />,
      )}
      {opened && <PhotoViewer photo={opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

interface PhotoProps {
  photo: MessageFile;
  size: Size;
}

function PhotoCell({ onPress, ...rest }: PhotoProps & { onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Xem ảnh" onPress={onPress} {...useLongPressMenu()}>
      <Photo {...rest} />
    </Pressable>
  );
}

/** Where the photos lie that this run has sent, by their offline ids: they stay in sight while the stored ones load. */
const sentPhotos = new Map<Id, string>();

function Photo({ photo, size }: PhotoProps) {
  const hasImage = useSelector(getHasImage);
  const { id, url, offlineId } = photo;
  const isLocal = !/^https?:/i.test(url);
  useEffect(() => {
    if (isLocal) sentPhotos.set(id, url);
  }, [isLocal, id, url]);
  return <UriImage url={photoAddress(url, size, hasImage)} meanwhile={sentPhotos.get(offlineId)} styles={[styles.photo, size]} />;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, maxWidth: 241 },
  gridOfMe: { justifyContent: 'flex-end' },
  photo: { borderRadius: 10 },
});
