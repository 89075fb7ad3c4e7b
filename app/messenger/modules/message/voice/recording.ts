import type { Id, RootState } from '../../../../base/types';
import { getHoldStatus, getProgress, getThreadSelectedId } from '../../../selectors';

/** In seconds: a recording ends by itself after the longest time; the bar beside it is full a little earlier. */
export const LONGEST = 60;
const FULL = 50;

/** How much of the bar a recording fills. */
export const progressOf = (seconds: number) => seconds / FULL;
export const getSeconds = (state: RootState) => Math.round(getProgress(state) * FULL);

/** Of several open conversations, the selected one has the microphone. */
export const isRecordingTo = (state: RootState, threadId: Id) => getHoldStatus(state) && getThreadSelectedId(state) === threadId;
