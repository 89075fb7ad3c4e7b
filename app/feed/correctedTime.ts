import type { PersistentMap } from '../base/types';

/** When an entry or a comment got the text that it has; 0 for its first one. Others may have written anything there. */
export function correctedTimeOf(record: PersistentMap | undefined): number {
  const time: unknown = record?.getIn(['data', 'correctedTime']);
  return Number.isSafeInteger(time) ? (time as number) : 0;
}

/**
 * What a correction tells of itself: when it was written, and by their times the texts that its writer has seen. Those are
 * the one that a form began with, and what came before that if it hasn't got through: either may be what is stored.
 */
export function correctionOf(held: PersistentMap | undefined, seenTime: number | undefined) {
  const isUnsent = (held?.get('fetchStatus') ?? 'normal') !== 'normal' && !held!.has('refused');
  const earlier = ((isUnsent && held!.getIn(['data', 'seenTimes'])) || []) as Iterable<number>;
  return {
    // Clocks differ, but it comes after the text that it replaces.
    correctedTime: Math.max(Date.now(), correctedTimeOf(held) + 1),
    seenTimes: seenTime === undefined ? undefined : [seenTime, ...earlier],
  };
}
