import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { savePhotos, type SavedPhoto } from '../files/savePhotos';
import { AppText } from '../texts/AppText';

type State = 'saving' | 'saved' | undefined;

const SHOWN_FOR = 1000;

/** Saves a picture to the phone, and knows how far that is. */
export function useSaving(): [state: State, save: (photo: SavedPhoto) => void] {
  const [state, setState] = useState<State>();
  useEffect(() => {
    if (state !== 'saved') return undefined;
    const timer = setTimeout(() => setState(undefined), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [state]);
  // By their addresses: who turns on meanwhile may save the next one as well.
  const underway = useRef(new Set<string>());
  const save = async (photo: SavedPhoto) => {
    if (underway.current.has(photo.url)) return;
    underway.current.add(photo.url);
    setState('saving');
    setState((await savePhotos([photo])) ? 'saved' : undefined);
    underway.current.delete(photo.url);
  };
  return [state, (photo) => void save(photo)];
}

export const SaveBadge = ({ state }: { state: State }) => (
  <View accessibilityLiveRegion="polite" style={styles.layer}>
    {state && (
      <View style={styles.badge}>
        {state === 'saved' ? <Ionicons name="checkmark" size={34} color="#fff" aria-hidden /> : <ActivityIndicator color="#fff" style={styles.wait} />}
        <AppText text={state === 'saved' ? 'Đã lưu' : 'Đang lưu'} style={styles.text} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  badge: { width: 86, height: 86, alignItems: 'center', justifyContent: 'center', borderRadius: 5, backgroundColor: 'rgba(0,0,0,0.6)' },
  wait: { height: 34 },
  text: { color: '#fff' },
});
