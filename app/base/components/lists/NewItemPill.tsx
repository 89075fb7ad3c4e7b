import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import type { Id } from '../../types';
import { OnlineUserAvatar } from '../people/OnlineUserAvatar';
import { AppText } from '../texts/AppText';

interface Props {
  /** What kind of thing is new. */
  kind: string;
  userId: Id;
  text: string;
  onPress: () => void;
}

/** Tells that somebody wrote while something older is on screen, and leads there. */
export function NewItemPill({ kind, userId, text, onPress }: Props) {
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.spring(position, { toValue: 1, bounciness: 3, useNativeDriver: false }).start();
  }, [position]);
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [1000, 1] });
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY }] }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${kind}: ${text}`}
        onPress={onPress}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <OnlineUserAvatar userId={userId} size="small" showOnline={false} />
        <AppText text={text} numberOfLines={1} style={styles.text} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '80%', alignSelf: 'center', maxWidth: 250 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px #0004',
  },
  pressed: { backgroundColor: '#eef0f8' },
  text: { flexShrink: 1, fontSize: fontSizes.small, color: '#242424' },
});
