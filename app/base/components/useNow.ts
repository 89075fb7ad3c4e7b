import { useEffect, useState } from 'react';
import { onAppState } from '../../platform/app';

/** Timers can't wait longer than this. */
const LONGEST_WAIT = 2 ** 31 - 1;

/** The time, for what is drawn by it: told anew at its next change, and as the program comes back, as phones let no timer run till then. */
export function useNow(nextChange: (now: number) => number | undefined): number {
  const [now, setNow] = useState(Date.now);
  const change = nextChange(now);
  useEffect(() => {
    if (!change || !(change > now)) return undefined;
    const look = () => setNow(Date.now());
    const timer = setTimeout(look, Math.min(change - Date.now(), LONGEST_WAIT));
    const stopListening = onAppState((state) => state === 'active' && look());
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [change, now]);
  return now;
}

/** Whether a moment has come. */
export const useIsPast = (time: number) => useNow(() => time) >= time;
