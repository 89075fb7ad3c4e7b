import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import type { Id } from '../../types';
import { useLongPressMenu } from '../buttons/longPressMenu';
import { AppText } from '../texts/AppText';
import { useVoice } from './useVoice';
import { remainingTime, voiceWidth } from './voiceLength';

interface Props {
  url: string;
  idAudioPlayer: Id;
  /** Colour of the button and the time. */
  color: string;
  shape: StyleProp<ViewStyle>;
}

/** A voice message, or what else was spoken: the longer it is, the wider its bar. */
export function VoicePlayer({ url, idAudioPlayer, color, shape }: Props) {
  const { duration, progress, isPlaying, hasFailed, toggle } = useVoice(url, idAudioPlayer);
  const label = hasFailed ? 'Không phát được tin nhắn thoại' : isPlaying ? 'Tạm dừng' : 'Phát tin nhắn thoại';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${remainingTime(duration, progress)}`}
      onPress={toggle}
      {...useLongPressMenu()}
      style={[styles.bar, shape, { width: voiceWidth(duration) }]}
    >
      <View style={[styles.played, { width: `${progress * 100}%`, backgroundColor: color }]} />
      <Ionicons name={hasFailed ? 'alert-circle-outline' : isPlaying ? 'pause' : 'play'} size={22} color={color} />
      <View style={[styles.line, { backgroundColor: color }]} />
      <AppText text={remainingTime(duration, progress)} style={[styles.time, { color }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    height: 44,
    margin: 3,
    paddingHorizontal: 12,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  played: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.2 },
  line: { flex: 1, height: 2, borderRadius: 1, opacity: 0.4 },
  time: { fontSize: fontSizes.small, fontVariant: ['tabular-nums'] },
});
