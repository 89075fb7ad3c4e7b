import { useDispatch } from 'react-redux';
import type { Id } from '../../../../base/types';
import { messageUI, uiAppActions } from '../../../actions';
import type { Message } from '../../../types';

/** Sends a text, which is a draft no longer. */
export function useSendMessage(threadId: Id) {
  const dispatch = useDispatch();
  return (content: string, quote?: Message) => {
    dispatch(uiAppActions.ui.removeThreadMessageTmp(threadId));
    dispatch(messageUI.sendMessage({ threadId, content, quote: quote ?? null, typeMessenger: 'NORMAL_MSG_TYPE' }));
  };
}
