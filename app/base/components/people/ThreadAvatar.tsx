import { memo } from 'react';
import { useSelector } from 'react-redux';
import { threadsSelector, threadUserIdsSelector } from '../../../messenger/selectors';
import { getMeId } from '../../../session/selectors';
import type { Id, RootState } from '../../types';
import type { AvatarSize } from './avatarSizes';
import { GroupMosaic } from './GroupMosaic';
import { OnlineUserAvatar } from './OnlineUserAvatar';
import { threadFaces } from './threadFaces';

interface Props {
  threadId: Id;
  size?: AvatarSize;
  showOnline?: boolean;
  /** Shown while nobody is known to be in the thread. */
  userId?: Id;
}

/** A conversation's avatar: the other person, or up to three members of a group. */
export const ThreadAvatar = memo(function ThreadAvatar({ threadId, size = 'large', showOnline, userId }: Props) {
  const kind = useSelector((state: RootState) => threadsSelector.getThreadType(state, threadId));
  const ids = useSelector((state: RootState) => threadUserIdsSelector.getItemIds(state, threadId));
  const items = useSelector((state: RootState) => threadUserIdsSelector.getItems(state, threadId));
  const meId = useSelector(getMeId);
  const faces = threadFaces(kind, { ids, items, meId });
  const isMosaic = faces.length > 1;
  const isOnline = useSelector(
    (state: RootState) => Boolean(isMosaic && showOnline) && threadUserIdsSelector.getOnlineInGroupChat(state, threadId),
  );

  if (isMosaic) return <GroupMosaic userIds={faces} size={size} isOnline={isOnline} />;
  const shownId = faces[0] ?? (userId || threadId.split('.')[1]) ?? '';
  return <OnlineUserAvatar userId={shownId} size={size} showOnline={showOnline} />;
});
