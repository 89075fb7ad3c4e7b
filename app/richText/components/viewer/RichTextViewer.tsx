import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '../../../base/components/AppText';
import { fontSizes, useTheme } from '../../../contants/styles';
import { plainTextOf, type RichTextDocument } from '../../document';
import { RichTextBody, type RichTextBodyProps } from './RichTextBody';

interface Props extends Omit<RichTextBodyProps, 'document'> {
  content: RichTextDocument;
  /** The whole text, once it is known. */
  detail?: RichTextDocument | undefined;
  /** `content` is only the beginning. */
  hasDetail?: boolean;
  /** Lists show the beginning of long texts. */
  mode: 'compact' | 'full';
  /** Leads from the beginning to the whole text. */
  onMode?: () => void;
}

/** What a post or a comment says. */
export function RichTextViewer({ content, detail, hasDetail = false, mode, onMode, ...rest }: Props) {
  const isWhole = mode === 'full' && hasDetail && detail !== undefined && plainTextOf(detail) !== '';
  return (
    <View>
      <RichTextBody {...rest} document={isWhole ? detail : content} />
      {mode === 'compact' && hasDetail && <ShowMoreToggle onPress={onMode} />}
    </View>
  );
}

const ShowMoreToggle = ({ onPress }: { onPress: Props['onMode'] }) => {
  const { colorTextReadMore } = useTheme();
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.more, pressed && styles.pressed]}>
      <AppText text="Xem thêm" style={[styles.words, { color: colorTextReadMore }]} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  words: { fontSize: fontSizes.large, textDecorationLine: 'underline' },
});
