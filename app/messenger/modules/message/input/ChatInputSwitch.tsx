import { ChatInputBar, type ChatInputBarProps } from './ChatInputBar';

export const ChatInputSwitch = (props: ChatInputBarProps) => <ChatInputBar {...props} />;
