import { StyleSheet, View } from 'react-native';
import { ReactionFeed } from '../../base/components/reactions/ReactionFeed';
import { ReactionSummary } from '../../base/components/reactions/ReactionSummary';
import type { Id } from '../../base/types';

interface Props {
  /** The entry. */
  parentId: Id;
  header?: Record<string, string>;
}

/** The reactions to an entry, above its comments. */
export const CommentReactionHeader = ({ parentId, header }: Props) => (
  <View style={styles.row}>
    <ReactionSummary parentId={parentId} typeComponent="isComment" />
    <ReactionFeed parentId={parentId} header={header} isInComment />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, marginLeft: 15, marginRight: 3 },
});
