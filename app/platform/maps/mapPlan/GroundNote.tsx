import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { familyOf } from '../../../contants/styles/faces';
import { looks } from './looks';

/** Whether a map has something to show yet. */
export type Ground = 'awaited' | 'there' | 'missing';

interface Props {
  ground: Ground;
  isDark: boolean;
  onRetry: () => void;
}

/** Stands on a map that is still empty. */
export function GroundNote({ ground, isDark, onRetry }: Props) {
  if (ground === 'there') return null;
  const { street: color, halo: backgroundColor } = looks[isDark ? 'dark' : 'light'];
  return (
    <View style={styles.place}>
      {ground === 'awaited' ? (
        <ActivityIndicator color={color} accessibilityLabel="Đang tải" />
      ) : (
        <Pressable accessibilityRole="button" onPress={onRetry} style={({ pressed }) => [styles.retry, { backgroundColor }, pressed && styles.pressed]}>
          <Text style={[styles.text, { color }]}>Không tải được bản đồ. <Text style={styles.word}>Thử lại</Text></Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Between what screens put at the edges and the pin in the middle.
  place: { position: 'absolute', top: '25%', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 22 },
  pressed: { opacity: 0.7 },
  text: { fontSize: 15, fontFamily: familyOf('Roboto-Regular') },
  word: { fontFamily: familyOf('Roboto-Medium') },
});
