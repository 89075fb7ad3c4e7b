import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, CompactTime } from '../../../../base/components';
import { useLongPressMenu } from '../../../../base/components/buttons/longPressMenu';
import { readFiles } from '../../../../base/components/files/files';
import { PhotoGrid } from '../../../../base/components/files/PhotoGrid';
import { NamedPicture } from '../../../../base/components/NamedPicture';
import { LikeGlyph } from '../../../../base/components/reactions/LikeGlyph';
import type { Id } from '../../../../base/types';
import { themePalettes, useTheme } from '../../../../contants/styles';
import { isLike, messageLine } from '../../../messageText';
import type { MessageData } from '../../../types';
import { bubbleShape } from './bubbleStyles';
import { MessageAttachments } from './MessageAttachments';

interface Props {
  /** Content of the quoted message. */
  data: MessageData;
  isMe: boolean;
  colorThread: string;
  onPressQuote: (messageId: Id) => void;
  style?: StyleProp<ViewStyle>;
}

/** What a message answers; a press leads there. */
export function QuoteBlock({ data, isMe, colorThread, onPressQuote, style }: Props) {
  const longPress = useLongPressMenu();
  const theme = useTheme();
  const { colorNickName, colorTextInput } = theme;
  // The answer lies over it: it has to look apart from the greys of the one theme and the black veil of the other.
  const surface = theme === themePalettes.dark ? styles.veil : styles.frame;
  const type = data.get('type');
  const block = [styles.block, isMe ? styles.blockOfMe : styles.blockOfOther, surface, style];
  const press = {
    accessibilityRole: 'button',
    accessibilityHint: 'Đến tin nhắn được trả lời',
    onPress: () => onPressQuote(String(data.get('id'))),
    ...longPress,
  } as const;
  const origin = (
    <View style={[styles.origin, type === 'photo' && styles.inset]}>
      {Boolean(data.get('quoteSender')) && <AppText numberOfLines={1} text={`${data.get('quoteSender')},`} style={[styles.small, styles.sender, { color: colorNickName }]} />}
      <CompactTime value={Number(data.get('createdDate')) || 0} style={[styles.small, { color: colorNickName }]} />
    </View>
  );
  // Files have buttons of their own, which can't lie in another one.
  if (type === 'file') {
    return (
      <View style={[block, styles.blockOfFiles]}>
        <MessageAttachments
          data={data}
          isMe
          isQuoted
          colorThread={colorThread}
          shape={bubbleShape(true, true, true)}
          color={colorTextInput}
        />
        <Pressable {...press} style={styles.inset}>{origin}</Pressable>
      </View>
    );
  }
  return (
    <Pressable {...press} style={[block, type === 'photo' && styles.blockOfPhotos]}>
      {type === 'photo' ? (
        <NamedPicture name="Ảnh"><PhotoGrid photos={readFiles(data)} isAtEnd={isMe} isQuoted /></NamedPicture>
      ) : isLike(data) ? (
        <NamedPicture name="Thích"><LikeGlyph color={colorThread} width={20} height={20} /></NamedPicture>
      ) : (
        <AppText numberOfLines={3} text={messageLine(data)} style={[styles.text, { color: colorTextInput }]} />
      )}
      {origin}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The answer lies over its lower end.
  block: { maxWidth: '100%', gap: 4, paddingHorizontal: 12, paddingTop: 8, paddingBottom: 20, borderRadius: 17, overflow: 'hidden' },
  frame: { borderWidth: 1, borderColor: '#dddfe2' },
  veil: { backgroundColor: '#ffffff26' },
  blockOfMe: { borderBottomRightRadius: 0 },
  blockOfOther: { borderBottomLeftRadius: 0 },
  // Files keep their own distance.
  blockOfFiles: { paddingHorizontal: 0 },
  // Photos are as wide as the block may be.
  blockOfPhotos: { paddingHorizontal: 0, paddingTop: 0 },
  inset: { paddingHorizontal: 12 },
  // Slanted letters reach a little beyond their line.
  text: { paddingRight: 3, fontStyle: 'italic' },
  origin: { flexDirection: 'row', gap: 4 },
  sender: { flexShrink: 1 },
  small: { fontSize: 12, lineHeight: 14 },
});
