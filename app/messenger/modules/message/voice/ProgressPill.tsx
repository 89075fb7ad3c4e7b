import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { MediumText } from '../../../../base/components';
import { remainingTime } from '../../../../base/components/voice/voiceLength';
import { tolm_blue, tolm_red } from '../../../../contants/styles';
import { getProgress } from '../../../selectors';
import { drag } from './drag';
import { getSeconds } from './recording';

/** How long the recording is; it stays with the finger. */
export function ProgressPill({ isClose }: { isClose: boolean }) {
  const progress = Math.min(useSelector(getProgress), 1);
  const seconds = useSelector(getSeconds);
  return (
    <Animated.View style={[styles.pill, { transform: drag.getTranslateTransform() }, isClose && styles.cancelling]}>
      <View style={[styles.filled, { width: `${progress * 100}%` }]} />
      <View style={styles.dot} />
      <MediumText text={remainingTime(seconds, 0)} style={styles.time} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    left: '35%',
    bottom: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 80,
    height: 40,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: '#2f3136',
    boxShadow: '0 0 0 1px #fff4, 0 2px 10px #0004',
    pointerEvents: 'none',
  },
  filled: { position: 'absolute', left: 0, top: 0, bottom: 0, backgroundColor: tolm_blue },
  cancelling: { opacity: 0.4 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tolm_red },
  time: { color: '#fff', fontSize: 16, fontVariant: ['tabular-nums'] },
});
