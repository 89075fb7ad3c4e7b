import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../base/components';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { ChatbotAvatar } from '../chatbot/ChatbotAvatar';
import { onPicture } from './onPicture';

export const EmptyConversation = ({ chatbot = false }: { chatbot?: boolean }) => (
  <View style={styles.place}>
    <View aria-hidden><ChatbotAvatar size={96} /></View>
    <AppText
      text={chatbot ? 'Xin mời đặt câu hỏi' : 'Bạn chưa có cuộc trò chuyện'}
      style={[styles.text, { color: useTheme().colorTextInfo }, chatbot && onPicture]}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { fontSize: fontSizes.large, textAlign: 'center' },
});
