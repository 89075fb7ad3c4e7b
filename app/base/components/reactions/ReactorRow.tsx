import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { tolm_black } from '../../../contants/styles';
import { reactionCodeSelector } from '../../../feed/selectors';
import type { Id, RootState } from '../../types';
import { OnlineUserAvatar } from '../people/OnlineUserAvatar';
import { UserFullName } from '../people/UserFullName';
import { nameOfReaction } from './faces';
import { ReactionDrawing } from './ReactionDrawing';

interface Props {
  userId: Id;
  parentId: Id;
  /** The list that tells how they reacted; without it the row only names them. */
  type?: number;
}

/** One person of a list, with their reaction. */
export function ReactorRow({ userId, parentId, type }: Props) {
  const code = useSelector((state: RootState) =>
    type === undefined ? undefined : reactionCodeSelector.getReactType(state, parentId, userId, type));
  return (
    <View style={styles.row}>
      <OnlineUserAvatar userId={userId} size="normal" showOnline={false} />
      <View style={styles.name}><UserFullName userId={userId} numberOfLines={1} style={{ color: tolm_black }} /></View>
      {code !== undefined && (
        <View accessible accessibilityRole="image" accessibilityLabel={nameOfReaction(code || 1)}>
          <ReactionDrawing code={code || 1} size={20} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 52, paddingHorizontal: 16 },
  name: { flex: 1 },
});
