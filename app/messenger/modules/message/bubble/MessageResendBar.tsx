import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ResendBar } from '../../../../base/components/ResendBar';
import type { Id } from '../../../../base/types';
import { messageUI } from '../../../actions';

export function MessageResendBar({ threadId, messageId }: { threadId: Id; messageId: Id }) {
  const dispatch = useDispatch();
  return (
    <ResendBar
      text="Tin nhắn gửi lỗi, nhấp để gửi lại"
      onPress={() => dispatch(messageUI.resendMessage(threadId, messageId))}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({ bar: { justifyContent: 'flex-end', paddingRight: 14 } });
