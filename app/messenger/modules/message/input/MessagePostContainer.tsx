import { ChatInputSwitch } from './ChatInputSwitch';
import type { ChatInputBarProps } from './ChatInputBar';

/** The input of one conversation; what was begun in another one stays there. */
export const MessagePostContainer = (props: ChatInputBarProps) => <ChatInputSwitch key={props.threadId} {...props} />;
