import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';
import type { Id, RootState, StoreAction } from '../../../../base/types';
import { uiAppActions } from '../../../actions';
import { getMeId, getReplyMessageThread, usersSelector } from '../../../selectors';

/** The message that is being answered in a thread. */
export function useReply(threadId: Id) {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const message = useSelector((state: RootState) => getReplyMessageThread(state, threadId));
  const senderId = message?.get('data').get('senderId');
  const quoteSender = useSelector((state: RootState) => usersSelector.getField(state, senderId ?? '', 'fullName') as string | undefined);
  const isMine = useSelector(getMeId) === senderId;
  return {
    /** As it goes with the answer. */
    quote: message?.update('data', (data) => data.set('quoteSender', quoteSender)),
    nameQuote: isMine ? 'chính mình' : quoteSender,
    removeQuote: () => dispatch(uiAppActions.ui.removeReplyMessageThread(threadId)),
  };
}
