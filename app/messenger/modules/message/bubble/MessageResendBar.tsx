import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppText } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { messageUI } from '../../../actions';

/** Stands under a message that could not be sent; a press tries again. */
export function MessageResendBar({ threadId, messageId }: { threadId: Id; messageId: Id }) {
  const dispatch = useDispatch();
  const { colorFailure } = useTheme();
  return (
    <Pressable accessibilityRole="button" onPress={() => dispatch(messageUI.resendMessage(threadId, messageId))} hitSlop={{ top: 8, bottom: 8 }} style={styles.bar}>
      <AppText text="Tin nhắn gửi lỗi, nhấp để gửi lại" style={[styles.text, { color: colorFailure }]} />
      <Ionicons name="information-circle-outline" size={18} color={colorFailure} aria-hidden />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4, minHeight: 28, paddingRight: 14 },
  text: { fontSize: fontSizes.time },
});
