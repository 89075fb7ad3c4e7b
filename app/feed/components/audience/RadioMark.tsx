import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

interface Props {
  isChosen: boolean;
  color: string;
}

/** A ring, with a dot that grows in when its row is chosen. */
export function RadioMark({ isChosen, color }: Props) {
  const [size] = useState(() => new Animated.Value(isChosen ? 1 : 0));
  useEffect(() => Animated.timing(size, { toValue: isChosen ? 1 : 0, duration: 100, useNativeDriver: false }).start(), [size, isChosen]);
  return (
    <View style={[styles.ring, { borderColor: color }]}>
      <Animated.View style={[styles.dot, { backgroundColor: color, transform: [{ scale: size }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 22, height: 22, borderRadius: 11, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
