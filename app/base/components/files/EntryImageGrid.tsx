import { useNavigation } from '@react-navigation/native';
import { PixelRatio, Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { INTERNAL_EDITION, nameApp } from '../../../settings/editions';
import type { AppNavigation } from '../../../shell/navigation/types';
import type { Id } from '../../types';
import { AppText } from '../texts/AppText';
import { InlineVideoPlayer } from '../viewers/InlineVideoPlayer';
import { isMedium, isVideo, type AttachedFile } from './files';
import { mediaLayout, type Tile } from './mediaLayout';
import { Photo, useHasImage } from './Photo';
import { photoAddress } from './photoSizes';
import { useAttachedFiles } from './useAttachedFiles';

interface Props {
  /** The entry. */
  parentId: Id;
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** The pictures and films of an entry. A press opens them all, at the one pressed. */
export function EntryImageGrid({ parentId, width, style }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const { height } = useWindowDimensions();
  const media = useAttachedFiles(parentId).filter(isMedium);
  if (media.length === 0) return null;

  const isFilmAlone = media.length === 1 && media.every(isVideo);
  const tiles = mediaLayout(isFilmAlone ? [{ width, height: width }] : media, width, height);
  return (
    <View style={[{ width, height: Math.max(...tiles.map((tile) => tile.top + tile.height)) }, style]}>
      {tiles.map((tile, index) => {
        const file = media[index]!;
        if (isVideo(file)) {
          return <InlineVideoPlayer key={file.id} url={file.url} navigation={navigation} styleVideo={[styles.tile, tile]} />;
        }
        return (
          <Pressable
            key={index}
            accessibilityRole="button"
            accessibilityLabel={media.length > 1 ? `Xem ảnh ${index + 1} trên ${media.length}` : 'Xem ảnh'}
            onPress={() => navigation.navigate('ImageZoomViewer', { entryId: parentId, mediaUrl: file.url })}
            style={[styles.tile, tile]}
          >
            <TilePhoto photo={file} tile={tile} />
            {index === tiles.length - 1 && media.length > tiles.length && (
              <View style={styles.rest}><AppText text={`+${media.length - tiles.length}`} style={styles.count} /></View>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

function TilePhoto({ photo, tile: { width, height } }: { photo: AttachedFile; tile: Tile }) {
  const isAsStored = useHasImage() && nameApp !== INTERNAL_EDITION;
  const ratio = PixelRatio.get();
  const pixels = { width: Math.floor(width) * ratio, height: Math.floor(height) * ratio };
  return <Photo photo={photo} address={photoAddress(photo.url, pixels, isAsStored)} style={{ width, height }} />;
}

const styles = StyleSheet.create({
  tile: { position: 'absolute' },
  rest: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(52, 52, 52, 0.2)' },
  count: { fontSize: fontSizes.huge, color: '#fff', textShadowColor: '#000a', textShadowRadius: 6 },
});
