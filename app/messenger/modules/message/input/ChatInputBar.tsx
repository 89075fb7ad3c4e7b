import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import { mentionStyle, RichTextField, type CommentStore, type FieldInput } from '../../../../base/components/richText';
import type { Id, StoreAction } from '../../../../base/types';
import { useTheme } from '../../../../contants/styles';
import { messageUI, uiAppActions } from '../../../actions';
import type { ChatKeyboard, InputFocus } from './keyboards';
import { SendOrLikeButton } from './SendOrLikeButton';
import { useDraft } from './useDraft';

export interface ChatInputBarProps {
  threadId: Id;
  onFocus: (focus: InputFocus) => void;
  customKeyboard?: ChatKeyboard | undefined;
  activeMentionSuggestion?: (isActive: boolean) => void;
  changeSearchKey?: (key: string) => void;
  commentStore?: CommentStore;
  setRefInput?: (input: FieldInput) => void;
}

export function ChatInputBar({ threadId, onFocus, setRefInput }: ChatInputBarProps) {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const colors = useTheme();
  const field = useDraft(threadId);
  const [isExpanded, setExpanded] = useState(false);
  const send = (content: string) => {
    if (!content) return;
    dispatch(uiAppActions.ui.removeThreadMessageTmp(threadId));
    dispatch(messageUI.sendMessage({ threadId, content, typeMessenger: 'NORMAL_MSG_TYPE' }));
  };
  const sendText = () => {
    send(field.text);
    field.clear();
  };
  return (
    <View style={styles.bar}>
      <View style={[styles.field, { backgroundColor: colors.backGroundMessagePost }]}>
        <RichTextField
          store={field}
          characterStyles={{ mention: mentionStyle }}
          accessibilityLabel="Nhập tin nhắn"
          placeholder="Aa"
          color={colors.colorTextInput}
          maxHeight={isExpanded ? 106 : 43}
          setRefInput={setRefInput}
          onFocus={() => { setExpanded(true); onFocus('InputFocus'); }}
          onBlur={() => setExpanded(false)}
          onSubmit={sendText}
        />
      </View>
      <SendOrLikeButton field={field} color="#3f51b5" isAlwaysSend={false} onSend={sendText} onLike={() => send('=|=]')} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', padding: 4 },
  field: { flex: 1, borderRadius: 22 },
});
