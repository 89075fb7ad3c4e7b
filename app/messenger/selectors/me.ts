import type { Id, RootState } from '../../base/types';
import type { User } from '../types';

export const getMeId = (state: RootState) => state.getIn(['meId', 'id']) as Id;

export const getMe = (state: RootState) => state.getIn(['User', getMeId(state)]) as User | undefined;
