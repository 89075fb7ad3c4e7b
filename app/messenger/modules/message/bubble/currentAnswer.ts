import { useSyncExternalStore } from 'react';
import type { Id } from '../../../../base/types';
import { createHandlers } from '../../../../platform/handlers';

const followers = createHandlers<void>();
const answersShown = new Set<Id>();

/** The answer that speaks, or spoke last; null once the user has silenced one. */
let current: Id | null | undefined;
/** Answers from before the start stay silent. */
let latest = Date.now();

export const getCurrentAnswer = () => current;

export function setCurrentAnswer(id: Id | null | undefined) {
  current = id;
  followers.tell();
}

/** For whoever needs silence; later answers speak as before. */
export function silenceAnswers() {
  if (current) setCurrentAnswer(undefined);
}

export const useCurrentAnswer = () => useSyncExternalStore(followers.add, getCurrentAnswer);

/** Whether an answer is a new one, which speaks by itself. */
export function showAnswer(id: Id, time: number): boolean {
  answersShown.add(id);
  if (time <= latest) return false;
  latest = time;
  return current !== null;
}

/** Who comes back to the conversation hears its answers again. */
export function hideAnswer(id: Id) {
  answersShown.delete(id);
  if (answersShown.size === 0) setCurrentAnswer(undefined);
}
