import { InfiniteList, type PagedListProps } from '../../../../base/components';
import { messageUI } from '../../../actions';
import { MessageList, type MessageListProps } from './MessageList';

type Props = Omit<MessageListProps, 'getOlder' | 'loadingOlder'>;

const PagedMessageList = InfiniteList<Props & PagedListProps>(({ decorateGetListRef, ...rest }) => (
  <MessageList {...rest} getOlder={decorateGetListRef.getOlder} />
));

interface ContainerProps extends Props {
  /** Called when a page has come, or has failed to. */
  onGetListFinish?: () => void;
}

/** Looks for newer messages when a conversation is opened, and for older ones as the user goes back in it. */
export const MessageListContainer = (props: ContainerProps) => (
  <PagedMessageList getListAction={messageUI.getList} queryId={props.threadId} limit={15} {...props} />
);
