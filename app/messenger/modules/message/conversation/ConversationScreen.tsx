import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import { ThemeBackground } from '../../../../base/components';
import type { Id, StoreAction } from '../../../../base/types';
import { updateTabFocus } from '../../../../shell/actions';
import { uiAppActions } from '../../../actions';
import { MessageListContainer } from '../list/MessageListContainer';

export interface ConversationScreenProps {
  threadId: Id;
  /** Shown in a window of its own. */
  isHover?: boolean;
  /** Opened by a notification. */
  fromNotify?: boolean;
}

/** One open conversation. */
export function ConversationScreen({ threadId }: ConversationScreenProps) {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const [isGetFirstFinish, setGetFirstFinish] = useState(false);
  useEffect(() => {
    dispatch(uiAppActions.ui.updateThreadSelected(threadId));
    dispatch(updateTabFocus('messenger'));
    return () => void dispatch(uiAppActions.ui.updateThreadSelected(''));
  }, [dispatch, threadId]);
  return (
    <View style={styles.screen}>
      <ThemeBackground>
        <MessageListContainer threadId={threadId} isGetFirstFinish={isGetFirstFinish} onGetListFinish={() => setGetFirstFinish(true)} />
      </ThemeBackground>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' } });
