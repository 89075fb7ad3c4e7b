import type { Map } from 'immutable';
import type { Id, Persistent, RootState } from '../../base/types';

/** Until when each thread's notifications are off. */
export type ThreadMutes = Map<Id, Persistent<{ timestamp: number }>>;

const PATH = ['messengerApp', 'turnOffPopUp'];

export const getAllTurnOffNtf = (state: RootState) => state.getIn(PATH) as ThreadMutes | undefined;

export const getTimestamp = (state: RootState, threadId: Id) =>
  state.getIn([...PATH, threadId, 'timestamp']) as number | undefined;

/** A mute ends by itself once its time has come. */
export const isThreadMuted = (state: RootState, threadId: Id, now = Date.now()) =>
  (getTimestamp(state, threadId) ?? 0) > now;
