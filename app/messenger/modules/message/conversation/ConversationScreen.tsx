import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ThemeBackground } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { threadsSelector } from '../../../selectors';
import { ChatKeyboardAccessory } from '../input/ChatKeyboardAccessory';
import { HoverMessageInput } from '../input/HoverMessageInput';
import { MessageListContainer } from '../list/MessageListContainer';
import { OlderOnlyMessageListContainer } from '../list/OlderOnlyMessageListContainer';
import { MuteBanner } from '../mute/MuteBanner';
import { RecordingOverlay } from '../voice/RecordingOverlay';
import { ConversationHeader } from './ConversationHeader';
import { ConversationOptions, type Option } from './ConversationOptions';
import { useLeave, type Navigation } from './useLeave';
import { useShownThread } from './useShownThread';

export interface ConversationScreenProps {
  threadId: Id;
  /** Shown in a window of its own. */
  isHover?: boolean;
  /** Opened by a notification: what it told of is here already. */
  fromNotify?: boolean;
  navigation?: Navigation;
}

/** One open conversation. */
export function ConversationScreen({ isHover = false, fromNotify = false, navigation, ...given }: ConversationScreenProps) {
  const threadId = useSelector((state: RootState) => threadsSelector.getPresentId(state, given.threadId));
  const shown = useShownThread(threadId);
  const leave = useLeave(isHover, navigation);
  const [option, setOption] = useState<Option>();
  const Input = isHover ? HoverMessageInput : ChatKeyboardAccessory;
  return (
    <View style={styles.screen} {...shown}>
      <ThemeBackground>
        <View style={styles.content}>
          <ConversationHeader threadId={threadId} onBack={leave} onInformation={() => setOption('menu')} />
          <MuteBanner threadId={threadId} />
          {fromNotify ? <OlderOnlyMessageListContainer threadId={threadId} /> : <MessageListContainer threadId={threadId} />}
          <RecordingOverlay appId={threadId} />
          {/* A draft stays in its conversation, also when the server gives this another id. */}
          <Input key={given.threadId} threadId={threadId} />
        </View>
      </ThemeBackground>
      <ConversationOptions threadId={threadId} option={option} onChange={setOption} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  content: { flex: 1 },
});
