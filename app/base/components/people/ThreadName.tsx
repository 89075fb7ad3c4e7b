import { useSelector } from 'react-redux';
import { isGroupThread, partnerIdOf } from '../../../messenger/ids';
import { threadsSelector } from '../../../messenger/selectors';
import type { Id, RootState } from '../../types';
import { MediumText, type AppTextProps } from '../texts/AppText';
import { UserFullName } from './UserFullName';

interface Props extends AppTextProps {
  threadId?: Id;
}

/** A conversation's name: the group's, or the other person's. */
export function ThreadName({ threadId, ...rest }: Props) {
  if (!threadId) return null;
  if (isGroupThread(threadId)) return <GroupName threadId={threadId} {...rest} />;
  return <UserFullName userId={partnerIdOf(threadId)} {...rest} />;
}

function GroupName({ threadId, ...rest }: AppTextProps & { threadId: Id }) {
  const name = useSelector((state: RootState) => threadsSelector.getThreadName(state, threadId));
  return <MediumText text={name} {...rest} />;
}
