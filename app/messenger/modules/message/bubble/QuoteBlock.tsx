import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, CompactTime } from '../../../../base/components';
import type { Id, PersistentMap } from '../../../../base/types';
import { themePalettes, useTheme } from '../../../../contants/styles';
import { messageText } from '../../../messageText';
import type { MessageData } from '../../../types';
import { bubbleShape } from './bubbleStyles';
import { MessageAttachments } from './MessageAttachments';
import { useLongPressMenu } from './showMenu';
import { MessagePhotoGrid } from './MessagePhotoGrid';

interface Props {
  /** The quoted message, as its answer's sender passed it on. */
  quote: PersistentMap;
  isMe: boolean;
  colorThread: string;
  onPressQuote: (messageId: Id) => void;
  style?: StyleProp<ViewStyle>;
}

/** What a message answers; a press leads there. */
export function QuoteBlock({ quote, isMe, colorThread, onPressQuote, style }: Props) {
  const longPress = useLongPressMenu();
  const theme = useTheme();
  const { colorNickName, colorTextInput } = theme;
  // The answer's own colour lets it through in the dark.
  const backgroundColor = theme === themePalettes.dark ? '#ffffff26' : theme.backGroundMessagePost;
  const data = quote.get('data') as PersistentMap | undefined;
  if (!data?.get?.('id')) return null;

  const type: unknown = data.get('type');
  const block = [styles.block, isMe ? styles.blockOfMe : styles.blockOfOther, { backgroundColor }, style];
  const press = {
    accessibilityRole: 'button',
    accessibilityHint: 'Đến tin nhắn được trả lời',
    onPress: () => onPressQuote(String(data.get('id'))),
    ...longPress,
  } as const;
  const origin = (
    <View style={styles.origin}>
      {Boolean(data.get('quoteSender')) && <AppText numberOfLines={1} text={`${data.get('quoteSender')},`} style={[styles.small, styles.sender, { color: colorNickName }]} />}
      <CompactTime value={Number(data.get('createdDate')) || 0} style={[styles.small, { color: colorNickName }]} />
    </View>
  );
  // Files have buttons of their own, which can't lie in another one.
  if (type === 'file') {
    return (
      <View style={block}>
        <MessageAttachments data={data} isMe isQuoted colorThread={colorThread} shape={bubbleShape(true, true, true)} color={colorTextInput} />
        <Pressable {...press}>{origin}</Pressable>
      </View>
    );
  }
  return (
    <Pressable {...press} style={block}>
      {type === 'photo' ? (
        <MessagePhotoGrid data={data} isMe={isMe} isQuoted />
      ) : (
        <AppText numberOfLines={3} text={messageText(data as unknown as MessageData)} style={[styles.text, { color: colorTextInput }]} />
      )}
      {origin}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The answer lies over its lower end.
  block: { maxWidth: '100%', gap: 4, paddingHorizontal: 12, paddingTop: 8, paddingBottom: 20, borderRadius: 17, overflow: 'hidden' },
  blockOfMe: { borderBottomRightRadius: 0 },
  blockOfOther: { borderBottomLeftRadius: 0 },
  // Slanted letters reach a little beyond their line.
  text: { paddingRight: 3, fontStyle: 'italic' },
  origin: { flexDirection: 'row', gap: 4 },
  sender: { flexShrink: 1 },
  small: { fontSize: 12 },
});
