import { KeyboardAccessory } from '../../../../base/components/richText';
import { MessagePostContainer, type ChatInputProps } from './MessagePostContainer';

/** The input of a conversation in the main app. */
export const ChatKeyboardAccessory = (props: ChatInputProps) => <MessagePostContainer {...props} Frame={KeyboardAccessory} />;
