import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import type { Id, StoreAction } from '../../../../base/types';
import { CHATBOT_THREAD_ID } from '../../../ids';
import { messageUI, uiAppActions } from '../../../actions';

/** Sends a question to the assistant. */
export function useAskChatbot(threadId: Id = CHATBOT_THREAD_ID) {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  return (content: string) => {
    if (!content.trim()) return;
    dispatch(uiAppActions.ui.removeThreadMessageTmp(threadId));
    dispatch(messageUI.sendMessage({ threadId, content, typeMessenger: 'CHATBOT_MSG_TYPE' }));
  };
}
