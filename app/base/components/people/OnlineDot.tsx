import { StyleSheet, View } from 'react-native';
import { avatarSizes, type AvatarSize } from './avatarSizes';

/** The green mark at an avatar's lower right edge. */
export function OnlineDot({ size, border }: { size: AvatarSize; border?: number }) {
  const { dot } = avatarSizes[size];
  if (!dot) return null;
  const { side, bottom } = dot;
  return (
    <View
      style={[styles.dot, { width: side, height: side, borderRadius: side / 2, bottom, borderWidth: border ?? dot.border }]}
    />
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', right: 0, backgroundColor: '#42B72A', borderColor: '#fff' },
});
