import { View, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { AppText } from '../../../../base/components';
import { LikeGlyph } from '../../../../base/components/LikeGlyph';
import { isLike, messageText } from '../../../messageText';
import type { Message } from '../../../types';
import { MessageHtmlView } from './MessageHtmlView';
import { messageParts } from './messageParts';

interface Props {
  message: Message;
  style?: StyleProp<TextStyle>;
  colorThread: string;
  linkColor?: string | undefined;
  onLongPress?: TextProps['onLongPress'];
}

/** What a text or link message says. */
export function TextMessage({ message, style, colorThread, linkColor, onLongPress }: Props) {
  const data = message.get('data');
  if (isLike(data)) {
    return (
      <View accessible accessibilityRole="image" accessibilityLabel="Thích">
        <LikeGlyph color={colorThread} width={34} height={34} />
      </View>
    );
  }
  const parts = messageParts(messageText(data));
  if (parts.every(({ kind }) => kind === 'text')) return <AppText text={messageText(data)} style={style} />;
  return <MessageHtmlView parts={parts} style={style} linkColor={linkColor} onLongPress={onLongPress} />;
}
