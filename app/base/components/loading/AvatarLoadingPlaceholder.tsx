import { StyleSheet } from 'react-native';
import { awaited_gray } from '../../../contants/styles';
import { avatarSizes, type AvatarSize } from '../people/avatarSizes';
import { Pulse } from './Pulse';

/** Stands where an avatar will come. */
export function AvatarLoadingPlaceholder({ size }: { size: AvatarSize }) {
  const { side, radius } = avatarSizes[size];
  return <Pulse style={[styles.circle, { width: side, height: side, borderRadius: radius }]} />;
}

const styles = StyleSheet.create({ circle: { backgroundColor: awaited_gray } });
