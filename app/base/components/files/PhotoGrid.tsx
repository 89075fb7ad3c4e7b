import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../../organisation/selectors';
import type { Id, RootState } from '../../types';
import { useLongPressMenu } from '../longPressMenu';
import { UriImage } from '../UriImage';
import type { AttachedFile } from './files';
import { fillingSize, GAP, photoAddress, photoSize, type Size } from './photoSizes';
import { PhotoViewer } from './PhotoViewer';

const IN_MESSAGE = 241;

interface Props {
  photos: AttachedFile[];
  /** The width to fill; without it the photos are as small as in a message. */
  width?: number;
  isAtEnd?: boolean;
  /** In a quote, a press belongs to the quote. */
  isQuoted?: boolean;
}

const getHasImage = (state: RootState) => companyConfigSelectors.getConfig(state, COMPANY_CONFIG_KEYS.hasImage) !== false;

/** Photos that belong together. They take their final place before they have loaded. */
export function PhotoGrid({ photos, width, isAtEnd = false, isQuoted = false }: Props) {
  const [opened, setOpened] = useState<AttachedFile>();
  const size = width ? fillingSize(photos, width) : photoSize(photos);
  return (
    <View style={[styles.grid, { maxWidth: width ?? IN_MESSAGE }, isAtEnd && styles.atEnd]}>
      {photos.map((photo) =>
        isQuoted ? <Photo key={photo.id} {...{ photo, size }} /> : <PhotoCell key={photo.id} {...{ photo, size }} onPress={() => setOpened(photo)} />,
      )}
      {opened && <PhotoViewer photo={opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

interface PhotoProps {
  photo: AttachedFile;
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
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  atEnd: { justifyContent: 'flex-end' },
  photo: { borderRadius: 10 },
});
