import type { ActionCondition } from './types';

/** By what it is about: the last request. */
const latest = new Map<string, unknown>();

const aboutOf = (intent: unknown) => (intent as { condition?: ActionCondition } | undefined)?.condition?.about;

/** Notes what people ask for with a tap: whatever they asked for before about the same is no wish any more. */
export function noteLatest(intent: unknown) {
  const about = aboutOf(intent);
  if (about) latest.set(about, intent);
}

export function isOvertaken(intent: unknown): boolean {
  const about = aboutOf(intent);
  return about !== undefined && latest.get(about) !== intent;
}
