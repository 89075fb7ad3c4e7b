import { StyleSheet, View } from 'react-native';
import { AppText, UriImage } from '../../../../base/components';
import { fileTitle, readFiles } from '../../../../base/components/files/files';
import { QuotePreview } from '../../../../base/components/input/QuotePreview';
import { NamedPicture } from '../../../../base/components/NamedPicture';
import { LikeGlyph } from '../../../../base/components/reactions/LikeGlyph';
import { useTheme } from '../../../../contants/styles';
import { isLike, messageLine } from '../../../messageText';
import type { Message } from '../../../types';

interface Props {
  quote: Message;
  nameQuote: string | undefined;
  color: string;
  /** Missing where the quote can't be left out. */
  onRemoveQuote?: () => void;
}

/** Shows which message is being answered. */
export const ReplyQuotePreview = ({ quote, nameQuote = '', color, onRemoveQuote }: Props) => (
  <QuotePreview name={nameQuote} color={color} onRemove={onRemoveQuote}>
    <QuotedContent quote={quote} color={color} />
  </QuotePreview>
);

/** More than fit beside each other. */
const MOST = 30;

function QuotedContent({ quote, color }: Pick<Props, 'quote' | 'color'>) {
  const { colorNickName } = useTheme();
  const data = quote.get('data');
  const files = readFiles(data).slice(0, MOST);
  if (data.get('type') === 'photo') {
    const photos = files.map(({ id, url }) => <UriImage key={id} url={url} styles={styles.photo} />);
    return <NamedPicture name="Ảnh"><View style={styles.photos}>{photos}</View></NamedPicture>;
  }
  if (isLike(data)) return <NamedPicture name="Thích"><LikeGlyph width={18} height={18} color={color} /></NamedPicture>;
  const text = files.map(fileTitle).join(', ') || messageLine(data);
  return <AppText numberOfLines={1} text={text} style={{ color: colorNickName }} />;
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', height: 50, gap: 4, overflow: 'hidden' },
  photo: { width: 50, height: 50, borderRadius: 8 },
});
