import { memo, useCallback, useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, CompactTime, MediumText, OnlineUserAvatar, UserFullName } from '../../../base/components';
import { rightClickMenu, ShowMenuContext, useLongPressMenu } from '../../../base/components/buttons/longPressMenu';
import { OptionsButton } from '../../../base/components/buttons/OptionsButton';
import { ResendBar } from '../../../base/components/buttons/ResendBar';
import { AttachedFiles } from '../../../base/components/files/AttachedFiles';
import { nameOfReaction, useReactionColor } from '../../../base/components/reactions/faces';
import { MessageReactionSummary } from '../../../base/components/reactions/MessageReactionSummary';
import { ReactionPressable } from '../../../base/components/reactions/ReactionPressable';
import type { Id, RootState } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { RichTextViewer } from '../../../richText/components/viewer';
import { getEntryError } from '../../../session/selectors';
import { commentUi } from '../../actions';
import { parseCommentContent } from '../../parseContent';
import { commentSelectors } from '../../selectors';
import type { Comment } from '../../types';
import { CommentActionSheet } from './CommentActionSheet';
import { CommentQuote } from './CommentQuote';

/** What a comment belongs to; the same for a whole list. */
export interface CommentPlaceProps {
  /** The entry's group. */
  grandParentId?: Id | undefined;
  /** The entry. */
  parentId: Id;
  /** Request headers, which only comments on the home news need. */
  header?: Record<string, string> | undefined;
}

interface Props extends CommentPlaceProps {
  commentId: Id;
  /** The list was opened to show this comment. */
  isWanted: boolean;
  onEdit: (comment: Comment) => void;
  /** Missing where nobody can answer. */
  onReply?: ((comment: Comment) => void) | undefined;
}

/** One comment. It is drawn again only when something of its own changes. */
export const CommentItem = memo(function CommentItem({ commentId, isWanted, onEdit, onReply, ...place }: Props) {
  const { backGroundComment, titleColor } = useTheme();
  const comment = useSelector((state: RootState) => commentSelectors.get(state, commentId));
  const isMarked = useMark(isWanted);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const showMenu = useCallback(() => setMenuOpen(true), []);
  const close = () => setMenuOpen(false);
  const edit = () => {
    close();
    onEdit(comment!);
  };
  const data = comment?.get('data');
  if (!comment || !data) return null;

  return (
    <ShowMenuContext value={showMenu}>
      <View style={styles.row}>
        <OnlineUserAvatar userId={data.get('userId')} size="normal" showOnline={false} />
        <View style={styles.column}>
          <View style={styles.line} {...rightClickMenu(showMenu)}>
            <Bubble commentId={commentId} color={isMarked ? MARKED : backGroundComment}>
              <UserFullName userId={data.get('userId')} numberOfLines={2} style={[styles.name, { color: titleColor }]} />
              <CommentQuote quote={data.get('quote')} />
              <RichTextViewer isComment mode="full" content={parseCommentContent(comment)} />
              <AttachedFiles parentId={commentId} />
            </Bubble>
            <OptionsButton label="Tùy chọn bình luận" />
          </View>
          <CommentFoot {...place} comment={comment} onReply={onReply} />
        </View>
      </View>
      {isMenuOpen && <CommentActionSheet {...place} comment={comment} onClose={close} onEdit={edit} />}
    </ShowMenuContext>
  );
});

const MARKED = 'rgba(81,191,245,0.5)';
const TIME_OF_MARK = 1000;

/** Shows for a moment which comment the reader came for. */
function useMark(isWanted: boolean) {
  const [isMarked, setMarked] = useState(isWanted);
  useEffect(() => {
    const timer = setTimeout(() => setMarked(false), TIME_OF_MARK);
    return () => clearTimeout(timer);
  }, []);
  return isMarked;
}

/** Narrower bubbles have no room for the reactions in their corner. */
const WIDE = 230;

function Bubble({ commentId, color, children }: { commentId: Id; color: string; children: ReactNode }) {
  const [isWide, setWide] = useState(false);
  return (
    <Pressable
      {...useLongPressMenu()}
      tabIndex={-1}
      onLayout={({ nativeEvent }) => setWide(nativeEvent.layout.width >= WIDE)}
      style={[styles.bubble, { backgroundColor: color }]}
    >
      {children}
      <MessageReactionSummary messageId={commentId} stylePostion={[styles.reactions, !isWide && styles.beside]} />
    </Pressable>
  );
}

interface FootProps extends CommentPlaceProps, Pick<Props, 'onReply'> {
  comment: Comment;
}

/** The comment's time, and buttons to react and reply; until it is sent, how that goes. */
function CommentFoot({ comment, onReply, ...place }: FootProps) {
  const dispatch = useDispatch();
  const { colorTimeEntry } = useTheme();
  const style = [styles.small, { color: colorTimeEntry }];
  const { id, createdTime } = comment.get('data').toObject() as { id: Id; createdTime: number };
  const status = comment.get('fetchStatus');
  const isGone = useSelector((state: RootState) => getEntryError(state).some((gone) => gone === id || gone === place.parentId));
  const retry = status === 'PostFailed' ? commentUi.retryAdd : status === 'PutFailed' ? commentUi.retryUpdate : undefined;
  if (retry && !isGone) {
    return <ResendBar text="Bình luận gửi lỗi, nhấp để gửi lại" onPress={() => dispatch(retry(place.parentId, comment, place))} />;
  }
  const note = retry ? 'Bình luận gửi lỗi' : status === 'posting' && 'Đang gửi…';
  if (note) return <View style={styles.foot}><AppText text={note} style={style} /></View>;
  return (
    <View style={styles.foot}>
      <CompactTime value={createdTime} style={style} />
      <ReactionPressable parentId={id} header={place.header} style={styles.button}>{(code) => <LikeLabel code={code} />}</ReactionPressable>
      {onReply && (
        <Pressable accessibilityRole="button" onPress={() => onReply(comment)} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
          <MediumText text="Trả lời" style={style} />
        </Pressable>
      )}
    </View>
  );
}

function LikeLabel({ code }: { code: number }) {
  const { colorTimeEntry } = useTheme();
  const color = useReactionColor(code);
  return <MediumText text={nameOfReaction(code || 1)} style={[styles.small, { color: code ? color : colorTimeEntry }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginHorizontal: 10, marginBottom: 10 },
  column: { flex: 1, alignItems: 'flex-start', gap: 4 },
  // The reactions lie over what stands below.
  line: { zIndex: 1, flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  bubble: { flexShrink: 1, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 18, cursor: 'auto' },
  // The reactions hang over the bubble's lower edge. It grows a little for them, or they would cover the last line's accents.
  reactions: { alignSelf: 'flex-end', marginRight: -12, marginBottom: -18 },
  beside: { marginRight: -32 },
  name: { fontSize: fontSizes.small, lineHeight: 20 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, minHeight: 32, paddingLeft: 12 },
  small: { fontSize: fontSizes.time },
  button: { minWidth: 44, minHeight: 44, marginVertical: -6, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
