import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Id } from '../../types';
import { avatarSizes, type AvatarSize } from './avatarSizes';
import { MemberAvatarImage } from './MemberAvatarImage';
import { OnlineDot } from './OnlineDot';

interface Props {
  /** Two or three members. */
  userIds: Id[];
  size: AvatarSize;
  isOnline: boolean;
}

const FIXED: AvatarSize[] = ['min', 'small', 'normal', 'large', 'larger'];

/** Members' pictures side by side in one frame; the second and third of three share the right half. */
export function GroupMosaic({ userIds: [first, second, third], size, isOnline }: Props) {
  const { side } = avatarSizes[size];
  return (
    <View style={FIXED.includes(size) ? { width: side, height: side } : styles.fill}>
      <View style={styles.frame}>
        <Cell userId={first} style={styles.left} />
        {third === undefined ? (
          <Cell userId={second} style={styles.left} />
        ) : (
          <View style={styles.half}>
            <Cell userId={second} style={styles.upper} />
            <Cell userId={third} style={styles.half} />
          </View>
        )}
      </View>
      {isOnline && <OnlineDot size={size} border={1.5} />}
    </View>
  );
}

const Cell = ({ userId = '', style }: { userId: Id | undefined; style: ViewStyle }) => (
  <View style={[styles.cell, style]}>
    <MemberAvatarImage userId={userId} />
  </View>
);

const separator = { borderColor: '#fff' };
const styles = StyleSheet.create({
  fill: { flex: 1, alignSelf: 'stretch' },
  frame: {
    flex: 1,
    flexDirection: 'row',
    borderRadius: 24.15,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, .05)',
  },
  cell: { backgroundColor: '#8a99cf' },
  half: { flex: 1 },
  left: { ...separator, flex: 1, borderRightWidth: 1.5 },
  upper: { ...separator, flex: 1, borderBottomWidth: 1.5 },
});
