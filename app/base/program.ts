import type { Persistor } from './types';

/** The running program, as far as features below the store may hold it: to write the state, and to end it. */
export let persistor: Persistor;
export let stopTasks: () => void;

export function lendProgram(lent: { persistor: Persistor; stopTasks: () => void }) {
  ({ persistor, stopTasks } = lent);
}
