import { KeyboardPanel } from '../../../../base/components/richText';
import { MessagePostContainer, type ChatInputProps } from './MessagePostContainer';

/** The input of a conversation in a window of its own, which the host keeps above the system keyboard. */
export const HoverMessageInput = (props: ChatInputProps) => <MessagePostContainer {...props} Frame={KeyboardPanel} />;
