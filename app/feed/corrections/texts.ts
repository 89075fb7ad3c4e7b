import type { Id, PersistentMap } from '../../base/types';

/** When an entry or a comment got the text that it has; 0 for its first one. Others may have written anything there. */
export function correctedTimeOf(record: PersistentMap | undefined): number {
  const time: unknown = record?.getIn(['data', 'correctedTime']);
  return Number.isSafeInteger(time) ? (time as number) : 0;
}

/** By their times, the texts that the writer of a correction has seen. */
export const seenTimesOf = (record: PersistentMap | undefined) => (record?.getIn(['data', 'seenTimes']) ?? []) as Iterable<number>;

/** Whether the server has taken the last that this client wrote of a record, if it wrote anything there. */
export const isStored = (record: PersistentMap | undefined) => [undefined, 'normal'].includes(record?.get('fetchStatus'));

/** The text that its writer goes on with. A correction that was refused stands beside what the others see. */
export const ownText = (record: PersistentMap, stateKey: string, id: Id) => record.getIn(['refused', stateKey, id], record) as PersistentMap;

/**
 * What a correction tells of itself. Its writer has seen the text that a form began with, and what came before that if it
 * hasn't got through: either may be what is stored.
 */
export function correctionOf(held: PersistentMap | undefined, seenTime = correctedTimeOf(held)) {
  const earlier = isStored(held) || held!.has('refused') ? [] : seenTimesOf(held);
  // Clocks differ, but it comes after the text that it replaces.
  return { correctedTime: Math.max(Date.now(), correctedTimeOf(held) + 1), seenTimes: [seenTime, ...earlier] };
}

/** Whether a correction may take the place of what is stored: its writer has seen that, or it got there already. */
export const mayReplace = (stored: PersistentMap | undefined, correction: PersistentMap | undefined) =>
  [0, correctedTimeOf(correction), ...seenTimesOf(correction)].includes(correctedTimeOf(stored));

/**
 * Whether a correction got there though its answer didn't: it is what is stored, or what that has replaced. One that has seen the
 * stored text is to replace it in turn.
 */
export const hasArrived = (correction: PersistentMap | undefined, stored: PersistentMap) =>
  correctedTimeOf(correction) > 0 && mayReplace(correction, stored) && ![...seenTimesOf(correction)].includes(correctedTimeOf(stored));
