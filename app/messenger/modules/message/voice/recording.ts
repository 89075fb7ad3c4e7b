import type { Id, RootState } from '../../../../base/types';
import { getHoldStatus, getProgress, getThreadSelectedId } from '../../../selectors';

const FULL = 50;

/** How much of the bar a recording fills: at 50 seconds, all of it. */
export const progressOf = (seconds: number) => seconds / FULL;
export const getSeconds = (state: RootState) => Math.round(getProgress(state) * FULL);

/** Of several open conversations, the selected one has the microphone. */
export const isRecordingTo = (state: RootState, threadId: Id) => getHoldStatus(state) && getThreadSelectedId(state) === threadId;
