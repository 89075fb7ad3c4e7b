import { openedAs } from './openedAs';

/** Pages without encryption have no locks. */
export const inTurnOfWindows = async <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? await navigator.locks.request(`${name}/${openedAs}`, task) : task();
