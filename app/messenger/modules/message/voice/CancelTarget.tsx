import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { tolm_red } from '../../../../contants/styles';
import { drag, isCancelling } from './drag';

interface Props {
  isClose: boolean;
  onPress: () => void;
}

/** Leans towards the finger, and jumps under it once letting go would cancel. */
export function CancelTarget({ isClose, onPress }: Props) {
  const [offset] = useState(() => new Animated.ValueXY());
  useEffect(() => {
    const listener = drag.addListener(({ x, y }) => {
      const toValue = isCancelling(x, y) ? { x: x - 4, y: y + 245 } : { x: x / 10, y: y / 10 };
      Animated.spring(offset, { toValue, speed: 30, bounciness: 4, useNativeDriver: false }).start();
    });
    return () => drag.removeListener(listener);
  }, [offset]);
  return (
    <Animated.View style={[styles.place, { transform: offset.getTranslateTransform() }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Hủy ghi âm"
        onPress={onPress}
        style={[styles.target, isClose && styles.close]}
      >
        <Ionicons name="close" size={28} color={isClose ? '#fff' : '#2f3136'} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: '40%', bottom: 300 },
  target: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px #0004',
  },
  close: { backgroundColor: tolm_red, transform: [{ scale: 1.3 }] },
});
