import { useSelector } from 'react-redux';
import { userUi } from '../../messenger/actions';
import { useGetObject } from '../../messenger/components';
import { usersSelector } from '../../messenger/selectors';
import type { User } from '../../messenger/types';
import type { Id, RootState } from '../types';

/** A record kept from an earlier run may have another name or picture by now. */
const condition = { forceGet: true };

/** The record of a user that is shown; asked for once a run. */
export function useUser(userId: Id): User | undefined {
  useGetObject({ objectId: userId, getAction: userUi.get, condition });
  return useSelector((state: RootState) => usersSelector.get(state, userId));
}
