import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isVideo } from '../files/files';
import { unselectable } from '../unselectable';
import { GalleryFilm } from './GalleryFilm';
import { GalleryPicture } from './GalleryPicture';
import type { Viewed } from './types';
import { TURN } from './usePageGestures';

interface Props {
  files: Viewed[];
  /** The one on show. */
  index: number;
  onTurn: (index: number) => void;
  onLongPress: () => void;
}

/** Pictures and films beside each other, each as large as the window. Those next to the one on show load ahead. */
export function GalleryPages({ files, index, onTurn, onLongPress }: Props) {
  const [{ width, height }, setRoom] = useState({ width: 0, height: 0 });
  const [position] = useState(() => new Animated.Value(index));
  useEffect(() => Animated.timing(position, { toValue: index, duration: TURN, useNativeDriver: false }).start(), [position, index]);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={[styles.window, unselectable]}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(position, -width) }] }]}>
        {width > 0 && files.map((file, place) => {
          if (Math.abs(place - index) > 1) return null;
          const Page = isVideo(file) ? GalleryFilm : GalleryPicture;
          const isOnShow = place === index;
          return (
            <View key={place} aria-hidden={!isOnShow} style={[styles.page, { left: place * width, width }]}>
              <Page {...{ file, isOnShow, width, height, position, onTurn, onLongPress }} index={place} count={files.length} />
            </View>
          );
        })}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  page: { position: 'absolute', top: 0, bottom: 0 },
});
