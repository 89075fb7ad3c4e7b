import type { Collection } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { User } from '../types';

const users = bindSelectors(objectSelectors, [stateKeys.users]);

export const usersSelector = {
  ...users,
  get: users.get as (state: RootState, userId: Id | undefined) => User | undefined,
  getFullNames: (state: RootState, userIds: Collection<unknown, Id>) =>
    userIds.valueSeq().toList().map((userId) => users.getField(state, userId, 'fullName') as string | undefined),
};

/** The users of each department. */
export const departmentUserIdsSelector = bindSelectors(listSliceSelectors, [stateKeys.departmentUserIds]);

/** The departments of each user. */
export const userDepartmentIdsSelector = bindSelectors(listSliceSelectors, [stateKeys.userDepartmentIds]);
