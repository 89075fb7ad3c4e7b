import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, CompactTime, MediumText, OnlineUserAvatar, UserFullName } from '../../base/components';
import { AttachedFiles } from '../../base/components/files/AttachedFiles';
import { nameOfReaction, useReactionColor } from '../../base/components/reactions/faces';
import { MessageReactionSummary } from '../../base/components/reactions/MessageReactionSummary';
import { ReactionPressable } from '../../base/components/reactions/ReactionPressable';
import { ResendBar } from '../../base/components/ResendBar';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { RichTextViewer } from '../../richText/components/viewer';
import { commentUi } from '../actions';
import { parseCommentContent } from '../parseContent';
import { commentSelectors } from '../selectors';
import { CommentQuote } from './CommentQuote';

interface Props {
  /** The entry's group. */
  grandParentId: Id;
  /** The entry. */
  parentId: Id;
  commentId: Id;
}

/** One comment. It is drawn again only when something of its own changes. */
export const CommentItem = memo(function CommentItem({ grandParentId, parentId, commentId }: Props) {
  const dispatch = useDispatch();
  const { backGroundComment, titleColor, colorTimeEntry } = useTheme();
  const comment = useSelector((state: RootState) => commentSelectors.get(state, commentId));
  const data = comment?.get('data');
  if (!comment || !data) return null;

  const status = comment.get('fetchStatus');
  const retry = status === 'PostFailed' ? commentUi.retryAdd : status === 'PutFailed' ? commentUi.retryUpdate : undefined;
  return (
    <View style={styles.row}>
      <OnlineUserAvatar userId={data.get('userId')} size="normal" showOnline={false} />
      <View style={styles.column}>
        <View style={[styles.bubble, { backgroundColor: backGroundComment }]}>
          <UserFullName userId={data.get('userId')} numberOfLines={1} style={[styles.name, { color: titleColor }]} />
          <CommentQuote quote={data.get('quote')} />
          <RichTextViewer isComment mode="full" content={parseCommentContent(comment)} />
        </View>
        <AttachedFiles parentId={commentId} />
        {retry ? (
          <ResendBar text="Bình luận gửi lỗi, nhấp để gửi lại" onPress={() => dispatch(retry(parentId, comment, { grandParentId }))} />
        ) : (
          <View style={styles.foot}>
            {status === 'posting' ? (
              <AppText text="Đang gửi…" style={[styles.small, { color: colorTimeEntry }]} />
            ) : (
              <>
                <CompactTime value={data.get('createdTime')} style={[styles.small, { color: colorTimeEntry }]} />
                <CommentLike commentId={commentId} />
                <MessageReactionSummary messageId={commentId} />
              </>
            )}
          </View>
        )}
      </View>
    </View>
  );
});

const CommentLike = ({ commentId }: { commentId: Id }) => (
  <ReactionPressable parentId={commentId} style={styles.like}>{(code) => <LikeLabel code={code} />}</ReactionPressable>
);

function LikeLabel({ code }: { code: number }) {
  const { colorTimeEntry } = useTheme();
  const color = useReactionColor(code);
  return <MediumText text={nameOfReaction(code || 1)} style={[styles.small, { color: code ? color : colorTimeEntry }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginHorizontal: 12, marginBottom: 4 },
  column: { flex: 1, maxWidth: '85%', alignItems: 'flex-start', gap: 4 },
  bubble: { maxWidth: '100%', paddingVertical: 8, paddingHorizontal: 12, borderRadius: 18 },
  name: { fontSize: fontSizes.small, lineHeight: 20 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32, paddingLeft: 12 },
  small: { fontSize: fontSizes.time },
  like: { minWidth: 44, minHeight: 44, marginVertical: -6, alignItems: 'center', justifyContent: 'center' },
});
