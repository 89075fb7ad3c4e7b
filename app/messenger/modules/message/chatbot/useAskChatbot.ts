import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import type { StoreAction } from '../../../../base/types';
import { CHATBOT_THREAD_ID } from '../../../ids';
import { messageUI, uiAppActions } from '../../../actions';

/** Sends a question to the assistant. */
export function useAskChatbot() {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  return (content: string) => {
    if (!content.trim()) return;
    dispatch(uiAppActions.ui.removeThreadMessageTmp(CHATBOT_THREAD_ID));
    dispatch(messageUI.sendMessage({ threadId: CHATBOT_THREAD_ID, content, typeMessenger: 'CHATBOT_MSG_TYPE' }));
  };
}
