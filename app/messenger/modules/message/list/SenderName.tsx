import { useSelector } from 'react-redux';
import { AppText, UserAccountName, UserFullName } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { getUserNameConfig } from '../../../../session/selectors';
import { threadUserIdsSelector } from '../../../selectors';

/** Whom the messages below come from, as the thread or the user's settings want people to be called. */
export function SenderName({ threadId, userId }: { threadId: Id; userId: Id }) {
  const nickName = useSelector((state: RootState) => threadUserIdsSelector.getNickName(state, threadId, userId));
  const nameField = useSelector(getUserNameConfig);
  const { colorNickName } = useTheme();
  const label = { numberOfLines: 1, style: { paddingBottom: 2, fontSize: fontSizes.small, lineHeight: 18, color: colorNickName } };
  if (nickName) return <AppText text={nickName} {...label} />;
  if (nameField === 'fullName') return <UserFullName userId={userId} typeFont="regular" {...label} />;
  return <UserAccountName userId={userId} {...label} />;
}
