import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ResendBar } from '../../../../base/components/buttons/ResendBar';
import { useSignInFirst } from '../../../../base/components/signInFirst';
import type { Id } from '../../../../base/types';
import { messageUI } from '../../../actions';
import { CHATBOT_THREAD_ID } from '../../../ids';

export function MessageResendBar({ threadId, messageId }: { threadId: Id; messageId: Id }) {
  const dispatch = useDispatch();
  const signInFirst = useSignInFirst();
  const resend = () => dispatch(messageUI.resendMessage(threadId, messageId));
  return (
    <ResendBar
      text="Tin nhắn gửi lỗi, nhấp để gửi lại"
      // The assistant answers visitors, too.
      onPress={() => (threadId === CHATBOT_THREAD_ID ? resend() : signInFirst(resend))}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({ bar: { justifyContent: 'flex-end', paddingRight: 14 } });
