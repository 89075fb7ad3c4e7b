import { useSelector } from 'react-redux';
import { OnlineUserAvatar } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { getMeId } from '../../../../session/selectors';
import { getStatusMessage, messagesSelector, threadUserIdsSelector } from '../../../selectors';

/** The other person's picture, once they have seen the user's last message. */
export function LastSeenAvatar({ threadId, messageId }: { threadId: Id; messageId: Id }) {
  const readerId = useSelector((state: RootState) => {
    const meId = getMeId(state);
    const isMine = messagesSelector.get(state, messageId)?.get('data').get('senderId') === meId;
    const isSeen = isMine && getStatusMessage(state, threadId, messageId)?.get('type') === 'seen';
    return isSeen ? threadUserIdsSelector.getOtherUserId(state, threadId, meId) : null;
  });
  return readerId && <OnlineUserAvatar userId={readerId} size="min" showOnline={false} says="seen" />;
}
