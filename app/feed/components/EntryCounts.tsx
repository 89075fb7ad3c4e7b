import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import { LikeGlyph } from '../../base/components/LikeGlyph';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { REACTION_COLOR } from '../reactionTypes';
import { hasCommentSelectors, reactionAllSelector } from '../selectors';

/** How many people react to an entry, and how many comments it has. */
export function EntryCounts({ entryId, onPress }: { entryId: Id; onPress?: () => void }) {
  const { colorTimeEntry } = useTheme();
  const reactions = useSelector((state: RootState) => reactionAllSelector.getTotal(state, entryId)) ?? 0;
  const comments = useSelector((state: RootState) => hasCommentSelectors.getTotal(state, entryId)) ?? 0;
  if (reactions <= 0 && comments <= 0) return null;
  return (
    <View style={styles.row}>
      {reactions > 0 && (
        <View accessible accessibilityLabel={`${reactions} lượt thích`} accessibilityRole="image" style={styles.reactions}>
          <View style={styles.badge}><LikeGlyph color="#fff" width={10} height={10} /></View>
          <AppText text={String(reactions)} style={[styles.text, { color: colorTimeEntry }]} />
        </View>
      )}
      <View style={styles.space} />
      {comments > 0 && (
        <Pressable accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.comments}>
          <AppText text={`${comments} bình luận`} style={[styles.text, { color: colorTimeEntry }]} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginHorizontal: 15 },
  reactions: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center', borderRadius: 9, backgroundColor: REACTION_COLOR[1] },
  comments: { minHeight: 44, justifyContent: 'center' },
  space: { flex: 1 },
  text: { fontSize: fontSizes.small },
});
