import type { Id, RootState } from '../../base/types';
import type { User } from '../../organisation/types';

export const getMeId = (state: RootState) => state.getIn(['meId', 'id']) as Id;

/** The user, unless the id stands for nobody. */
export const getSignedInId = (state: RootState) => {
  const meId = getMeId(state);
  return meId === '-1' ? undefined : meId;
};

export const getMe = (state: RootState) => state.getIn(['User', getMeId(state)]) as User | undefined;
