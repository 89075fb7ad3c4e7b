import { useCallback, useEffect, useEffectEvent } from 'react';
import type { ViewProps } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { Dispatch } from 'redux';
import type { Id, RootState, StoreAction } from '../../../../base/types';
import { updateTabFocus } from '../../../../shell/actions';
import { messageUI, uiAppActions } from '../../../actions';
import { CHATBOT_THREAD_ID } from '../../../ids';
import { getThreadSelectedId } from '../../../selectors';

/**
 * Tells everyone else which conversation the user reads, for as long as its screen is there. Of several windows it is
 * the one that was opened or touched last: the screen's outer view takes the properties that this gives.
 */
export function useShownThread(threadId: Id): ViewProps {
  // The assistant's conversation is this client's alone: no server wants to know what was read there.
  const selectedId = threadId === CHATBOT_THREAD_ID ? '' : threadId;
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const store = useStore<RootState>();
  const isSelected = useCallback(() => getThreadSelectedId(store.getState()) === selectedId, [store, selectedId]);

  useEffect(() => {
    // The messages are drawn first.
    const frame = requestAnimationFrame(() => {
      dispatch(uiAppActions.ui.updateThreadSelected(selectedId));
      dispatch(updateTabFocus('messenger'));
    });
    return () => cancelAnimationFrame(frame);
  }, [dispatch, selectedId]);

  const leave = useEffectEvent(() => {
    if (isSelected()) dispatch(uiAppActions.ui.updateThreadSelected(''));
    dispatch(messageUI.clear(threadId));
  });
  useEffect(() => () => leave(), []);

  const select = useCallback(() => {
    if (!isSelected()) dispatch(uiAppActions.ui.updateThreadSelected(selectedId));
    return false;
  }, [dispatch, isSelected, selectedId]);
  return { onStartShouldSetResponderCapture: select };
}
