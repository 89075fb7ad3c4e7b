import { MessageList, type MessageListProps } from './MessageList';

/** Shows what is there, and asks for nothing. */
export const UnpagedMessageListContainer = (props: Omit<MessageListProps, 'getOlder' | 'loadingOlder'>) => (
  <MessageList {...props} getOlder={askForNothing} />
);

const askForNothing = () => {};
