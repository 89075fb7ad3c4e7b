import { View } from 'react-native';
import { keepFocus } from '../../../../base/components/richText';
import type { ChatInputProps } from './ChatKeyboardAccessory';
import { MessagePostContainer } from './MessagePostContainer';

/** The input of a conversation in a window of its own. */
export const HoverMessageInput = ({ threadId, inputRef, ...mentions }: ChatInputProps) => (
  <View {...keepFocus}>
    <MessagePostContainer {...mentions} threadId={threadId} setRefInput={inputRef} onFocus={() => undefined} />
  </View>
);
