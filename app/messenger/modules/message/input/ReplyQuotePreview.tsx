import { StyleSheet, View } from 'react-native';
import { AppText, ImageButton, MediumText, UriImage } from '../../../../base/components';
import { fileTitle, readFiles } from '../../../../base/components/files/files';
import { LikeGlyph } from '../../../../base/components/LikeGlyph';
import { useTheme } from '../../../../contants/styles';
import { isLike, messageText } from '../../../messageText';
import type { Message } from '../../../types';

interface Props {
  quote: Message;
  nameQuote: string | undefined;
  color: string;
  /** Missing where the quote can't be left out. */
  onRemoveQuote?: () => void;
}

/** Shows which message is being answered. */
export function ReplyQuotePreview({ quote, nameQuote = '', color, onRemoveQuote }: Props) {
  const colors = useTheme();
  return (
    <View style={[styles.preview, { borderColor: colors.backGroundMessagePost }]}>
      <View style={[styles.edge, { backgroundColor: color }]} />
      <View style={styles.content}>
        <MediumText numberOfLines={1} text={`Trả lời ${nameQuote}`} style={{ color: colors.textAppColor }} />
        <QuotedContent quote={quote} color={color} />
      </View>
      {onRemoveQuote && <ImageButton icon="close" label="Bỏ trả lời" color={colors.colorNickName} size={22} onPress={onRemoveQuote} />}
    </View>
  );
}

function QuotedContent({ quote, color }: Pick<Props, 'quote' | 'color'>) {
  const { colorNickName } = useTheme();
  const data = quote.get('data');
  const files = readFiles(data);
  if (data.get('type') === 'photo') {
    return <View style={styles.photos}>{files.map(({ id, url }) => <UriImage key={id} url={url} styles={styles.photo} />)}</View>;
  }
  if (isLike(data)) return <LikeGlyph width={18} height={18} color={color} />;
  const text = files.map(fileTitle).join(', ') || messageText(data);
  return <AppText numberOfLines={1} text={text} style={{ color: colorNickName }} />;
}

const styles = StyleSheet.create({
  preview: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 12, paddingTop: 6, borderTopWidth: 1 },
  edge: { alignSelf: 'stretch', width: 3, borderRadius: 2 },
  content: { flex: 1, gap: 2 },
  photos: { flexDirection: 'row', height: 50, gap: 4, overflow: 'hidden' },
  photo: { width: 50, height: 50, borderRadius: 8 },
});
