import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackHeader, ImageBackGround, ThemeBackground } from '../../../../base/components';
import type { ScreenProps } from '../../../../shell/navigation/types';
import { CHATBOT_THREAD_ID } from '../../../ids';
import { ConversationScreen } from '../conversation/ConversationScreen';
import { useShownThread } from '../conversation/useShownThread';
import { ChatKeyboardAccessory } from '../input/ChatKeyboardAccessory';
import { MessageListContainer } from '../list/MessageListContainer';
import { MuteBanner } from '../mute/MuteBanner';

/** The main app's conversations: with the question assistant, and those that links lead to. */
export function ChatbotScreen({ navigation, route }: ScreenProps<'Conversation'>) {
  const { threadId } = route.params;
  if (threadId !== CHATBOT_THREAD_ID) return <ConversationScreen threadId={threadId} navigation={navigation} />;
  return <Questions navigation={navigation} />;
}

function Questions({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const shown = useShownThread(CHATBOT_THREAD_ID);
  return (
    <ImageBackGround>
      <ThemeBackground>
        <View style={styles.screen} {...shown}>
          <SafeAreaView edges={['top']}>
            <BackHeader navigationApp={navigation} text="Hỏi đáp về dịch COVID-19" colorText="#fff" styleHeader={styles.header} />
          </SafeAreaView>
          <MuteBanner threadId={CHATBOT_THREAD_ID} />
          <MessageListContainer chatbot threadId={CHATBOT_THREAD_ID} />
          <View style={styles.input}>
            <ChatKeyboardAccessory threadId={CHATBOT_THREAD_ID} />
          </View>
        </View>
      </ThemeBackground>
    </ImageBackGround>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { height: 56 },
  input: { marginBottom: 10 },
});
