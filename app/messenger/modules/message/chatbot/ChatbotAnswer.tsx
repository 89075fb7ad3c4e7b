import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { AppText, MediumText } from '../../../../base/components';
import { fontSizes } from '../../../../contants/styles';
import { WebView } from '../../../../platform/webViews/webView';
import type { Message } from '../../../types';
import { readAnswer } from './answer';
import { useAskChatbot } from './useAskChatbot';

interface Props {
  textMessage: Message;
  styleText: StyleProp<TextStyle>;
}

/** What the question assistant says: a text with further questions, or a page. */
export function ChatbotAnswer({ textMessage, styleText }: Props) {
  const ask = useAskChatbot();
  const answer = readAnswer(textMessage);
  if (!answer) return null;
  const { page, text, related } = answer;
  if (page) {
    return (
      <View style={{ width: PAGE_WIDTH, height: PAGE_WIDTH * page.ratio }}>
        <WebView source={{ uri: page.address }} title="Câu trả lời" scrollEnabled={false} />
      </View>
    );
  }
  return (
    <View style={styles.answer}>
      <AppText text={text} selectable style={styleText} />
      {related.length > 0 && (
        <>
          <MediumText text="Gợi ý câu hỏi liên quan:" style={styles.heading} />
          <View style={styles.related}>
            {related.map((question, index) => (
              <Pressable
                key={index}
                accessibilityRole="button"
                onPress={() => ask(question)}
                style={({ pressed }) => [styles.question, index > 0 && styles.line, pressed && styles.pressed]}
              >
                <AppText text={question} style={styles.questionText} />
              </Pressable>
            ))}
          </View>
        </>
      )}
    </View>
  );
}

const PAGE_WIDTH = 260;

const styles = StyleSheet.create({
  answer: { gap: 8 },
  heading: { fontSize: fontSizes.small, color: '#000' },
  related: { overflow: 'hidden', borderRadius: 10, backgroundColor: '#eceef2' },
  question: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 8 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#b5b9c4' },
  pressed: { backgroundColor: '#dcdfe7' },
  questionText: { fontSize: fontSizes.small, color: '#1a237e' },
});
