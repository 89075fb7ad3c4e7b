import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ThemeBackground } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { getStatusThreadTmp, getThreadSelectedId, threadsSelector } from '../../../selectors';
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

/** A thread made a moment ago may have got another id from the server than the one that its screen was opened with. */
function getShownThread(state: RootState, threadId: Id): Id {
  const selected = getStatusThreadTmp(state) && !threadsSelector.get(state, threadId) && getThreadSelectedId(state);
  return selected || threadId;
}

/** One open conversation. */
export function ConversationScreen({ isHover = false, fromNotify = false, navigation, ...given }: ConversationScreenProps) {
  const threadId = useSelector((state: RootState) => getShownThread(state, given.threadId));
  const shown = useShownThread(threadId);
  const leave = useLeave(isHover, navigation);
  const [loadedThread, setLoadedThread] = useState<Id>();
  const [option, setOption] = useState<Option>();
  const Input = isHover ? HoverMessageInput : ChatKeyboardAccessory;
  return (
    <View style={styles.screen} {...shown}>
      <ThemeBackground>
        <View style={styles.content}>
          <ConversationHeader threadId={threadId} onBack={leave} onInformation={() => setOption('menu')} />
          <MuteBanner threadId={threadId} />
          {fromNotify ? (
            <OlderOnlyMessageListContainer threadId={threadId} />
          ) : (
            <MessageListContainer threadId={threadId} isGetFirstFinish={loadedThread === threadId} onGetListFinish={() => setLoadedThread(threadId)} />
          )}
          <RecordingOverlay appId={threadId} />
          <Input threadId={threadId} />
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
