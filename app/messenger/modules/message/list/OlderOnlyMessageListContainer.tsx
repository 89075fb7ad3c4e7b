import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import type { StoreAction } from '../../../../base/types';
import { messageUI } from '../../../actions';
import { MessageList, type MessageListProps } from './MessageList';

/** Shows what is there at once, and asks for nothing but older messages. */
export function OlderOnlyMessageListContainer(props: Omit<MessageListProps, 'getOlder' | 'loadingOlder'>) {
  const { threadId } = props;
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const getOlder = useCallback(() => dispatch(messageUI.getList(threadId, 'OLDER')), [dispatch, threadId]);
  return <MessageList {...props} getOlder={getOlder} />;
}
