import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ReactionFeed } from '../../../base/components/reactions/ReactionFeed';
import { ReactionSummary } from '../../../base/components/reactions/ReactionSummary';
import type { Id } from '../../../base/types';
import { useOffersReactions } from '../useOffersReactions';

interface Props {
  /** The entry. */
  parentId: Id;
  header?: Record<string, string>;
  style?: StyleProp<ViewStyle>;
}

/** The reactions to an entry, above its comments. */
export const CommentReactionHeader = ({ parentId, header, style }: Props) =>
  useOffersReactions() && (
    <View style={[styles.row, style]}>
      <ReactionSummary parentId={parentId} typeComponent="isComment" />
      <ReactionFeed parentId={parentId} header={header} isInComment />
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, paddingLeft: 15, paddingRight: 3 },
});
