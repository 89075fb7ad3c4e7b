import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Id } from '../../../../base/types';
import { tolm_blue } from '../../../../contants/styles';
import { uiAppActions } from '../../../actions';
import type { Message } from '../../../types';

interface Props {
  threadId: Id;
  message: Message;
  onHideMenuMess: () => void;
}

/** Puts a message before the input, to be answered. */
export function ReplyButton({ threadId, message, onHideMenuMess }: Props) {
  const dispatch = useDispatch();
  const reply = () => {
    onHideMenuMess();
    dispatch(uiAppActions.ui.addReplyMessageThread(threadId, message));
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Trả lời" onPress={reply} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Ionicons name="arrow-undo" size={22} color={tolm_blue} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px #0004',
  },
  pressed: { backgroundColor: '#eef0f8' },
});
