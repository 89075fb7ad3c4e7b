import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';
import type { RootState, StoreAction } from '../../../../base/types';
import { messageUI } from '../../../actions';
import { getHasDateByThreadId } from '../../../selectors';
import { MessageList, type MessageListProps } from './MessageList';

/** Shows what is there at once, and asks for nothing but older messages. */
export function OlderOnlyMessageListContainer(props: Omit<MessageListProps, 'isGetFirstFinish' | 'getOlder' | 'reload' | 'loadingOlder'>) {
  const { threadId } = props;
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const isEmpty = useSelector((state: RootState) => !getHasDateByThreadId(state, threadId)?.size);
  const [isFinished, setFinished] = useState(false);
  const getOlder = useCallback(() => {
    dispatch(messageUI.getList(threadId, 'OLDER', () => setFinished(true)));
  }, [dispatch, threadId]);
  // An empty list can't be scrolled.
  useEffect(() => {
    if (isEmpty) getOlder();
  }, [getOlder, isEmpty]);
  return <MessageList {...props} isGetFirstFinish={isFinished} getOlder={getOlder} reload={getOlder} />;
}
