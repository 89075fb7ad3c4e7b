import { memo } from 'react';
import { useSelector } from 'react-redux';
import { getColorTheme } from '../../../session/selectors';
import { settings } from '../../../settings';
import type { Id } from '../../types';
import { getDefaultAvatar } from './avatarAddress';
import type { AvatarSize } from './avatarSizes';
import { useSubscribeOnline } from './decorateSubscribeOnline';
import { UserAvatarView, type AvatarWords } from './UserAvatarView';
import { useUser } from './useUser';

interface OnlineUserAvatarProps {
  userId: Id;
  size?: AvatarSize | undefined;
  showOnline?: boolean | undefined;
  says?: AvatarWords | undefined;
}

/** A user's avatar, with a mark while they are online. */
export const OnlineUserAvatar = memo(function OnlineUserAvatar({ userId, size = 'large', showOnline = true, says }: OnlineUserAvatarProps) {
  const user = useUser(userId);
  const avatarDefault = useSelector(getDefaultAvatar) || settings.defaultAvatarUrl;
  const colorTheme = useSelector(getColorTheme);
  useSubscribeOnline({ userId, showOnline });
  return <UserAvatarView {...{ user, size, showOnline, avatarDefault, colorTheme, says }} />;
});
