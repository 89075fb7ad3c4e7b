import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../contants/styles';
import { ImageButton } from '../buttons/ImageButton';
import { MediumText } from '../texts/AppText';

interface Props {
  /** Whom the answer is for. */
  name: string;
  color: string;
  /** Missing where the quote can't be left out. */
  onRemove?: (() => void) | undefined;
  /** What they said. */
  children: ReactNode;
}

/** Shows above an input what is being answered. */
export function QuotePreview({ name, color, onRemove, children }: Props) {
  const { backGroundMessagePost, textAppColor, colorNickName } = useTheme();
  return (
    <View style={[styles.preview, { borderColor: backGroundMessagePost }]}>
      <View style={[styles.edge, { backgroundColor: color }]} />
      <View style={styles.content}>
        <MediumText numberOfLines={1} text={`Trả lời ${name}`} style={{ color: textAppColor }} />
        {children}
      </View>
      {onRemove && <ImageButton icon="close" label="Bỏ trả lời" color={colorNickName} size={22} onPress={onRemove} />}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 12, paddingTop: 6, borderTopWidth: 1 },
  edge: { alignSelf: 'stretch', width: 3, borderRadius: 2 },
  content: { flex: 1, gap: 2 },
});
