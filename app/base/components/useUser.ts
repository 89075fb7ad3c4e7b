import { useSelector } from 'react-redux';
import { userUi } from '../../messenger/actions';
import { useGetObject } from '../../messenger/components';
import { usersSelector } from '../../messenger/selectors';
import type { User } from '../../messenger/types';
import type { Id, RootState } from '../types';

/** The record of a user that is shown; asked for when it is missing. */
export function useUser(userId: Id): User | undefined {
  const user = useSelector((state: RootState) => usersSelector.get(state, userId));
  useGetObject({ objectId: userId, object: user, getAction: userUi.get });
  return user;
}
