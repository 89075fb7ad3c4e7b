import type { Watcher } from './keepAlive';

/** Holds the place of a feature saga that is still to come. */
export const notBuilt: Watcher = function* notBuilt() {};
