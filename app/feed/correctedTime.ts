import type { PersistentMap } from '../base/types';

/** When an entry or a comment got the text that it has; 0 for its first one. */
export const correctedTimeOf = (record: PersistentMap | undefined) => Number(record?.getIn(['data', 'correctedTime']) ?? 0);

/** Clocks differ, but who corrects a text has seen the one before. */
export const nextCorrectedTime = (corrected: PersistentMap | undefined) => Math.max(Date.now(), correctedTimeOf(corrected) + 1);
