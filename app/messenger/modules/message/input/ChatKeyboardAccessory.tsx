import { KeyboardAccessory } from '../../../../base/components/richText';
import { MessagePostContainer, type ChatInputProps } from './MessagePostContainer';

/** The input of a conversation in the main app. What was begun in one conversation stays there. */
export const ChatKeyboardAccessory = (props: ChatInputProps) => (
  <MessagePostContainer key={props.threadId} {...props} Frame={KeyboardAccessory} />
);
