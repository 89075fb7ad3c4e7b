import { Image } from 'expo-image';
import { StyleSheet, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { AppText, LightText } from '../../../../base/components';
import { emoticonPictures } from '../../../../base/emoji/emoticonPictures';
import { linkProps } from '../../../../platform/links/linkProps';
import type { MessagePart } from './messageParts';

interface Props {
  parts: MessagePart[];
  style?: StyleProp<TextStyle>;
  linkColor?: string | undefined;
  onLongPress?: TextProps['onLongPress'];
}

/** A text with links that can be followed and emoticons that move. */
export const MessageHtmlView = ({ parts, style, linkColor, onLongPress }: Props) => (
  <AppText style={style}>
    {parts.map((part, index) => {
      if (part.kind === 'text') return part.text;
      if (part.kind === 'emoticon') return <Emoticon key={index} number={part.number} />;
      return (
        <LightText key={index} accessibilityRole="link" {...linkProps(part.address)} onLongPress={onLongPress} style={[style, styles.link, linkColor !== undefined && { color: linkColor }]}>
          {part.text}
        </LightText>
      );
    })}
  </AppText>
);

function Emoticon({ number }: { number: number }) {
  const emoticon = emoticonPictures[number];
  if (!emoticon) return null;
  const { picture, name, width, height } = emoticon;
  return <Image source={picture} accessibilityLabel={name} style={[styles.emoticon, { width, height }]} />;
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  // Browsers alone have it for pictures; phones set them on the line.
  emoticon: { verticalAlign: 'middle' } as object,
});
