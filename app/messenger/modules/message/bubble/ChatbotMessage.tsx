import Ionicons from '@expo/vector-icons/Ionicons';
import { isMap } from 'immutable';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Id } from '../../../../base/types';
import { fontSizes, tolm_blue } from '../../../../contants/styles';
import type { Message } from '../../../types';
import { ChatbotAnswer } from '../chatbot/ChatbotAnswer';
import { bubbleShape } from './bubbleStyles';
import { useSpokenAnswer } from './useSpokenAnswer';

interface Props {
  message: Message;
  isFirst: boolean;
  isLast: boolean;
}

/** An answer of the question assistant, which can be heard as well. */
export function ChatbotMessage({ message, isFirst, isLast }: Props) {
  const data = message.get('data');
  const content = data.get('content');
  const [audio, text] = isMap(content) ? [content.get('audio'), content.get('answer')] : [];
  return (
    <View style={styles.column}>
      <View style={[styles.bubble, bubbleShape(false, isFirst, isLast), Boolean(audio) && styles.spoken]}>
        <ChatbotAnswer textMessage={message} styleText={styles.text} />
      </View>
      {typeof audio === 'string' && audio !== '' && <AudioButton id={data.get('id')} address={audio} time={data.get('createdDate')} text={String(text ?? '')} />}
    </View>
  );
}

function AudioButton({ id, address, time, text }: { id: Id; address: string; time: number; text: string }) {
  const { isSpeaking, toggle } = useSpokenAnswer(id, address, time, text);
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={isSpeaking ? 'Dừng đọc' : 'Nghe câu trả lời'} hitSlop={6} onPress={toggle} style={styles.button}>
      <Ionicons name={isSpeaking ? 'pause' : 'volume-high'} size={18} color={tolm_blue} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { width: '90%', alignItems: 'flex-start' },
  bubble: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 8, overflow: 'hidden', backgroundColor: '#cbdff6' },
  // Room for the button above the picture beside the bubble.
  spoken: { minHeight: 76 },
  text: { fontSize: fontSizes.large, lineHeight: 20, color: '#000' },
  button: {
    position: 'absolute',
    top: 0,
    left: -40,
    zIndex: 1,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px #0003',
  },
});
