import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ResendBar } from '../../../../base/components/buttons/ResendBar';
import { useSignInFirst } from '../../../../base/components/signInFirst';
import type { Id } from '../../../../base/types';
import { messageUI } from '../../../actions';

export function MessageResendBar({ threadId, messageId }: { threadId: Id; messageId: Id }) {
  const dispatch = useDispatch();
  const signInFirst = useSignInFirst();
  return (
    <ResendBar
      text="Tin nhắn gửi lỗi, nhấp để gửi lại"
      onPress={() => signInFirst(() => dispatch(messageUI.resendMessage(threadId, messageId)))}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({ bar: { justifyContent: 'flex-end', paddingRight: 14 } });
