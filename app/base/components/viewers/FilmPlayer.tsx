import { useRef, useState } from 'react';
import { StatusBar, StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPlayer, type VideoHandle } from '../../../platform/media/video';
import { CameraButton } from '../buttons/CameraButton';
import { ImageButton } from '../buttons/ImageButton';
import { AppText } from '../texts/AppText';

interface Props {
  url: string;
  /** Where to begin, in seconds. */
  startAt?: number;
  onClose: () => void;
}

/** A film over the whole window, with its sound. */
export function FilmPlayer({ url, startAt = 0, onClose }: Props) {
  const { top, bottom, left, right } = useSafeAreaInsets();
  const video = useRef<VideoHandle>(null);
  const [paused, setPaused] = useState(false);
  const [duration, setDuration] = useState(0);
  const [currentTime, setCurrentTime] = useState(startAt);
  const [barWidth, setBarWidth] = useState(1);
  const share = duration > 0 ? Math.min(1, currentTime / duration) : 0;

  const seek = (seconds: number) => {
    const place = Math.min(Math.max(0, seconds), duration);
    video.current?.seek(place);
    setCurrentTime(place);
  };
  const seekTo = ({ nativeEvent }: GestureResponderEvent) => seek((nativeEvent.locationX / barWidth) * duration);

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" backgroundColor="#000" />
      <VideoPlayer
        ref={video}
        url={url}
        paused={paused}
        onLoad={(length) => {
          // Live films have no end.
          if (Number.isFinite(length)) setDuration(length);
          if (startAt > 0) video.current?.seek(startAt);
        }}
        onProgress={setCurrentTime}
        onEnd={() => {
          setPaused(true);
          seek(0);
        }}
        style={styles.film}
      />
      <CameraButton icon="close" label="Đóng" onPress={onClose} style={[styles.close, { top: top + 10, left: left + 12 }]} />
      <View style={[styles.panel, { left: left + 12, right: right + 12, bottom: bottom + 8 }]}>
        <View style={styles.row}>
          <ImageButton icon={paused ? 'play' : 'pause'} label={paused ? 'Phát' : 'Tạm dừng'} onPress={() => setPaused(!paused)} />
          <View
            role="slider"
            aria-label="Vị trí"
            aria-valuemin={0}
            aria-valuemax={Math.round(duration)}
            aria-valuenow={Math.round(currentTime)}
            onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
            onStartShouldSetResponder={() => true}
            onResponderGrant={seekTo}
            onResponderMove={seekTo}
            accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
            onAccessibilityAction={({ nativeEvent }) => seek(currentTime + (nativeEvent.actionName === 'increment' ? STEP : -STEP))}
            tabIndex={0}
            {...({ onKeyDown: ({ key }: KeyboardEvent) => STEPS.has(key) && seek(currentTime + STEPS.get(key)!) } as ViewProps)}
            style={styles.bar}
          >
            <View style={styles.track}><View style={[styles.played, { width: `${share * 100}%` }]} /></View>
          </View>
        </View>
        <AppText text={clock(duration - currentTime)} style={styles.rest} />
      </View>
    </View>
  );
}

/** What assistive technology moves on by, in seconds. */
const STEP = 5;
/** The same by a browser's keys. */
const STEPS = new Map([['ArrowRight', STEP], ['ArrowUp', STEP], ['ArrowLeft', -STEP], ['ArrowDown', -STEP]]);

const twoDigits = (value: number) => String(value).padStart(2, '0');

function clock(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds));
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  film: { ...StyleSheet.absoluteFill },
  close: { position: 'absolute' },
  // Films may be white below.
  panel: { position: 'absolute', paddingRight: 12, paddingBottom: 8, borderRadius: 12, backgroundColor: '#0007' },
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1, height: 44, justifyContent: 'center', cursor: 'pointer' },
  track: { height: 4, borderRadius: 2, backgroundColor: '#fff6', overflow: 'hidden', pointerEvents: 'none' },
  played: { height: 4, backgroundColor: '#fff' },
  rest: { marginLeft: 44, color: '#fff' },
});
