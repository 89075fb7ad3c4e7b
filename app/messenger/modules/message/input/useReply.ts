import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../../../base/types';
import { usersSelector } from '../../../../organisation/selectors';
import { getMeId } from '../../../../session/selectors';
import { uiAppActions } from '../../../actions';
import { getReplyMessageThread } from '../../../selectors';

/** The menu that a message is chosen in has to be gone first: it holds the focus. */
const TIME_TO_CLOSE_MENU = 300;

/** The message that is being answered in a thread. `onChoose` is called when another one is. */
export function useReply(threadId: Id, onChoose: () => void) {
  const dispatch = useDispatch();
  const message = useSelector((state: RootState) => getReplyMessageThread(state, threadId));
  const senderId = message?.get('data').get('senderId');
  const quoteSender = useSelector((state: RootState) => usersSelector.getField(state, senderId ?? '', 'fullName') as string | undefined);
  const isMine = useSelector(getMeId) === senderId;

  const id = message?.get('data').get('id');
  const [foundId] = useState(id);
  const tell = useEffectEvent(onChoose);
  useEffect(() => {
    if (!id || id === foundId) return;
    const timer = setTimeout(() => tell(), TIME_TO_CLOSE_MENU);
    return () => clearTimeout(timer);
  }, [foundId, id]);

  return {
    /** As it goes with the answer. */
    quote: message?.update('data', (data) => data.set('quoteSender', quoteSender)),
    nameQuote: isMine ? 'chính mình' : quoteSender,
    removeQuote: () => dispatch(uiAppActions.ui.removeReplyMessageThread(threadId)),
  };
}
