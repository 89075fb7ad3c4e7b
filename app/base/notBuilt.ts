import type { Watcher } from './keepAlive';

/** Holds the place of a feature saga that is still to come. */
// eslint-disable-next-line require-yield -- it watches nothing
export const notBuilt: Watcher = function* notBuilt() {};
