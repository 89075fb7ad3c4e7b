import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, InfiniteList, type PagedListProps } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { hasCommentSelectors } from '../selectors';
import { CommentItem } from './CommentItem';

interface Props extends PagedListProps {
  /** The entry's group. */
  grandParentId: Id;
  /** The entry. */
  parentId: Id;
}

/** The comments on an entry, the newest last. Earlier ones come when they are asked for. */
export const CommentList = InfiniteList(function Comments({ grandParentId, parentId, decorateGetListRef: pager, ...paging }: Props) {
  const { colorTimeEntry } = useTheme();
  const ids = useSelector((state: RootState) => hasCommentSelectors.getItemIds(state, parentId));
  const total = useSelector((state: RootState) => hasCommentSelectors.getTotal(state, parentId)) ?? 0;
  const isFirstLoad = ids.isEmpty() && !paging.getListFinishDecorate;
  return (
    <View style={styles.list}>
      {isFirstLoad && <ActivityIndicator accessibilityLabel="Đang tải" color={colorTimeEntry} style={styles.earlier} />}
      {total > ids.size && !ids.isEmpty() && (
        <Pressable accessibilityRole="button" disabled={paging.loadingOlder} onPress={pager.getOlder} style={styles.earlier}>
          {paging.loadingOlder ? <ActivityIndicator size="small" color={colorTimeEntry} /> : <Ionicons name="reload" size={15} color={colorTimeEntry} />}
          <AppText text="Tải các bình luận trước" style={[styles.text, { color: colorTimeEntry }]} />
        </Pressable>
      )}
      {ids.toArray().reverse().map((id) => <CommentItem key={id} grandParentId={grandParentId} parentId={parentId} commentId={id} />)}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { gap: 4, paddingTop: 8 },
  earlier: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 15 },
  text: { fontSize: fontSizes.small },
});
