import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import { ReactionFeed } from '../../base/components/reactions/ReactionFeed';
import { ReactionSummary } from '../../base/components/reactions/ReactionSummary';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { INTERNAL_EDITION, nameApp } from '../../settings/editions';
import { entrySelector, reactionAllSelector } from '../selectors';
import { CommentCount } from './CommentCount';
import { SeenListModal } from './SeenListModal';
import { useOffersReactions } from './useOffersReactions';

interface Props {
  entryId: Id;
  /** What people say about the app takes comments only. */
  gopy?: boolean;
  showAddComment: boolean;
  /** Who has looked at a report isn't for everybody to read. */
  showSeen?: boolean;
  onCommentViewer: (showKeyBoard: boolean) => void;
}

/** Closes an entry's card: who reacted, saw and commented, and the buttons to do so. */
export function EntryActionBar({ entryId, gopy = false, showAddComment, showSeen = true, onCommentViewer }: Props) {
  const { colorIconLikeCmt, borderColorBtnComment } = useTheme();
  const offersReactions = useOffersReactions();
  const total = useSelector((state: RootState) => reactionAllSelector.getTotal(state, entryId));
  const isUnsent = useSelector((state: RootState) => entrySelector.isUnsent(state, entryId));
  const isThere = useSelector((state: RootState) => Boolean(entrySelector.get(state, entryId)?.get('data')));
  // Somebody may just have deleted it.
  if (!isThere) return null;
  const isInternal = nameApp === INTERNAL_EDITION;
  const isSeenAbove = isInternal && showSeen && Boolean(total);
  // Elsewhere it waits until it is known that nobody has reacted.
  const isSeenInRow = showSeen && !gopy && (isInternal ? !total : total === 0);
  return (
    <View aria-hidden={isUnsent} style={[styles.bar, isUnsent && awaited]}>
      {isSeenAbove && <SeenListModal parentId={entryId} style={styles.seen} />}
      <View style={[styles.row, isSeenAbove && styles.belowSeen]}>
        {!gopy && offersReactions && <ReactionSummary parentId={entryId} />}
        {isSeenInRow && <SeenListModal parentId={entryId} />}
        <CommentCount parentId={entryId} onPress={() => onCommentViewer(false)} />
      </View>
      <View style={[styles.row, styles.buttons, { borderTopColor: borderColorBtnComment }]}>
        {!gopy && <View style={styles.cell}>{offersReactions && <ReactionFeed parentId={entryId} />}</View>}
        <View style={styles.cell}>
          {showAddComment && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Bình luận"
              onPress={() => onCommentViewer(true)}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Ionicons name="chatbubble-outline" size={17} color={colorIconLikeCmt} />
              <AppText text="Bình luận" style={[styles.label, { color: colorIconLikeCmt }]} />
            </Pressable>
          )}
        </View>
      </View>
    </View>
  );
}

/** Its room is there before the server knows the entry, so that nothing moves once it does. */
const awaited = { opacity: 0, pointerEvents: 'none', visibility: 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  bar: { marginHorizontal: 15 },
  // Both lines can be tapped well, and still stand close.
  seen: { marginTop: -8, marginBottom: -14 },
  // Where nobody has commented the second can be empty.
  belowSeen: { minHeight: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  buttons: { gap: 0, borderTopWidth: 0.4 },
  cell: { flex: 1 },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, minHeight: 48 },
  pressed: { opacity: 0.6 },
  label: { fontSize: fontSizes.small },
});
