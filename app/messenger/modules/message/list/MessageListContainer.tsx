import { InfiniteList, type PagedListProps } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { messageUI } from '../../../actions';
import { MessageList, type MessageListProps } from './MessageList';

const PagedMessageList = InfiniteList<MessageListProps & PagedListProps>(MessageList);

interface Props extends Omit<MessageListProps, 'getOlder'> {
  threadId: Id;
  /** Called when a page has come, or has failed to. */
  onGetListFinish?: () => void;
}

/** Looks for newer messages when a conversation is opened, and for older ones as the user goes back in it. */
export const MessageListContainer = (props: Props) => (
  <PagedMessageList getListAction={messageUI.getList} queryId={props.threadId} limit={15} {...props} />
);
