import { useCallback, useSyncExternalStore } from 'react';

/** Timers can't wait longer than this. */
const LONGEST_WAIT = 2 ** 31 - 1;

const waiting = new Map<() => void, number>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** One timer, for whoever's time comes next. */
function setTimer() {
  clearTimeout(timer);
  if (waiting.size === 0) return;
  const wait = Math.min(...waiting.values()) - Date.now();
  timer = setTimeout(wake, Math.min(Math.max(wait, 0), LONGEST_WAIT));
}

function wake() {
  const now = Date.now();
  for (const [tell, time] of waiting) {
    if (time > now) continue;
    waiting.delete(tell);
    tell();
  }
  setTimer();
}

function wait(time: number, tell: () => void) {
  if (time <= Date.now()) return () => undefined;
  waiting.set(tell, time);
  setTimer();
  return () => {
    if (waiting.delete(tell)) setTimer();
  };
}

/** Whether a moment has come; the component draws itself anew when it does. */
export function useIsPast(time: number): boolean {
  const follow = useCallback((tell: () => void) => wait(time, tell), [time]);
  return useSyncExternalStore(follow, () => Date.now() >= time);
}
