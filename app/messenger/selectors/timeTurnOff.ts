import type { Map } from 'immutable';
import type { Id, Persistent, RootState } from '../../base/types';
import { isPerson } from '../../session/selectors/me';

/** Until when each thread's notifications are off. */
export type ThreadMutes = Map<Id, Persistent<{ timestamp: number }>>;

const PATH = ['messengerApp', 'turnOffPopUp'];

export const getAllTurnOffNtf = (state: RootState) => state.getIn(PATH) as ThreadMutes | undefined;

/** Nobody sets one for all who share the anonymous account. */
export const getTimestamp = (state: RootState, threadId: Id) =>
  isPerson(state) ? (state.getIn([...PATH, threadId, 'timestamp']) as number | undefined) : undefined;

/** A mute ends by itself once its time has come. */
export const isThreadMuted = (state: RootState, threadId: Id, now = Date.now()) =>
  (getTimestamp(state, threadId) ?? 0) > now;
