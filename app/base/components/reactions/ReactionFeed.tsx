import { StyleSheet, View } from 'react-native';
import { fontSizes, useTheme } from '../../../contants/styles';
import type { Id } from '../../types';
import { AppText } from '../texts/AppText';
import { nameOfReaction, useReactionColor } from './faces';
import { LikeGlyph } from './LikeGlyph';
import { ReactionDrawing } from './ReactionDrawing';
import { ReactionPressable } from './ReactionPressable';

interface Props {
  parentId: Id;
  header?: Record<string, string>;
  /** Above comments there is only room for the picture. */
  isInComment?: boolean;
}

/** The button that reacts to an entry. */
export const ReactionFeed = ({ parentId, header, isInComment = false }: Props) => (
  <ReactionPressable parentId={parentId} header={header} above={isInComment ? 10 : 110} style={styles.button}>
    {(code) => <Face code={code} isInComment={isInComment} />}
  </ReactionPressable>
);

function Face({ code, isInComment }: { code: number; isInComment: boolean }) {
  const { colorIconLikeCmt } = useTheme();
  const reactionColor = useReactionColor(code);
  const color = code ? reactionColor : colorIconLikeCmt;
  return (
    <>
      <View style={styles.picture}>
        {code > 1 ? <ReactionDrawing code={code} size={20} /> : <LikeGlyph color={color} width={17} height={17} />}
      </View>
      {!isInComment && <AppText text={nameOfReaction(code || 1)} style={[styles.label, { color }]} />}
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, minWidth: 44, minHeight: 48, paddingHorizontal: 12 },
  picture: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: fontSizes.small },
});
