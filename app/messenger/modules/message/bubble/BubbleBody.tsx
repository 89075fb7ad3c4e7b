import { useContext } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { rightClickMenu, ShowMenuContext, useLongPressMenu } from '../../../../base/components/buttons/longPressMenu';
import { OptionsButton } from '../../../../base/components/buttons/OptionsButton';
import { AttachedFiles } from '../../../../base/components/files/AttachedFiles';
import { isMedium, isVideo, readFiles } from '../../../../base/components/files/files';
import { PhotoGrid } from '../../../../base/components/files/PhotoGrid';
import { useAttachedFiles } from '../../../../base/components/files/useAttachedFiles';
import { MessageReactionSummary } from '../../../../base/components/reactions/MessageReactionSummary';
import type { Id } from '../../../../base/types';
import { fontSizes } from '../../../../contants/styles';
import { isLike, messageText } from '../../../messageText';
import { quotedData } from '../../../quotes';
import type { Message } from '../../../types';
import { TextMessage } from '../text/TextMessage';
import type { BubbleShape } from './bubbleStyles';
import { MessageAttachments } from './MessageAttachments';

export interface BubbleProps {
  message: Message;
  colorThread: string;
  isFirst: boolean;
  isLast: boolean;
  onPressQuote: (messageId: Id) => void;
}

interface Props {
  message: Message;
  isMe: boolean;
  colorThread: string;
  shape: BubbleShape;
  fill: string;
  /** Colour of the text. */
  color: string;
  linkColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The bubble itself, the same at either side but for its look. */
export function BubbleBody({ message, isMe, colorThread, shape, fill, color, linkColor = color, style }: Props) {
  const showMenu = useContext(ShowMenuContext);
  const data = message.get('data');
  const type = data.get('type');
  const isText = type === 'text' || type === 'link';
  const attached = useAttachedFiles(data.get('id'));
  const hasFiles = isText && attached.length > 0;
  const hasWords = isText && (!hasFiles || messageText(data) !== '');
  const author = { userId: data.get('senderId'), time: data.get('createdDate') };
  const isOnlyMedia = type === 'photo' || (type === 'file' && readFiles(data).every(isVideo))
    || (hasFiles && !hasWords && attached.every(isMedium));
  const isBare = isOnlyMedia || (isText && isLike(data));
  return (
    <View
      style={[styles.row, isMe && styles.rowOfMe, quotedData(data) && styles.belowQuote]}
      {...rightClickMenu(showMenu)}
    >
      <View style={[styles.bubble, style]}>
        <View style={[styles.content, !isBare && [shape, { backgroundColor: fill }]]}>
          {type === 'photo' && <PhotoGrid photos={readFiles(data)} author={author} isAtEnd={isMe} />}
          {type === 'file' && <MessageAttachments data={data} {...{ isMe, colorThread, shape, color }} />}
          {hasWords && <TextArea {...{ message, colorThread, color, linkColor, isBare }} />}
          {hasFiles && <View style={!isBare && styles.files}><AttachedFiles parentId={data.get('id')} author={author} color={color} /></View>}
        </View>
        <MessageReactionSummary messageId={data.get('id')} stylePostion={styles.reactions} />
      </View>
      <OptionsButton label="Tùy chọn tin nhắn" />
    </View>
  );
}

type TextAreaProps = Pick<Props, 'message' | 'colorThread' | 'color' | 'linkColor'> & { isBare: boolean };

function TextArea({ message, colorThread, color, linkColor, isBare }: TextAreaProps) {
  const longPress = useLongPressMenu();
  return (
    <Pressable {...longPress} tabIndex={-1} style={isBare ? styles.bare : styles.text}>
      <TextMessage
        message={message}
        colorThread={colorThread}
        linkColor={linkColor}
        onLongPress={longPress.onLongPress ?? undefined}
        style={{ fontSize: fontSizes.large, lineHeight: 20, color }}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  rowOfMe: { flexDirection: 'row-reverse' },
  belowQuote: { marginTop: -14 },
  bubble: { flexShrink: 1 },
  // What is stacked on a letter must not reach into other messages.
  content: { overflow: 'hidden' },
  text: { paddingHorizontal: 12, paddingVertical: 8, cursor: 'auto' },
  bare: { padding: 4, cursor: 'auto' },
  files: { paddingHorizontal: 12, paddingBottom: 8 },
  // Over the bubble's edge, with its own room below.
  reactions: { alignSelf: 'flex-end', marginTop: -5, marginRight: 4 },
});
