import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { hasCommentSelectors } from '../selectors';

/** How many comments an entry has; leads to them. */
export function CommentCount({ parentId, onPress }: { parentId: Id; onPress: () => void }) {
  const { colorTextConfig } = useTheme();
  const total = useSelector((state: RootState) => hasCommentSelectors.getTotal(state, parentId));
  if (!total) return null;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
      <AppText text={`${total} bình luận`} style={[styles.text, { color: colorTextConfig }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center', marginLeft: 'auto' },
  text: { fontSize: fontSizes.small },
});
