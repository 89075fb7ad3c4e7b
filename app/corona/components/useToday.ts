import { useEffect, useState } from 'react';
import { onAppState } from '../../platform/app';
import type { SolarDate } from '../lunarDate';

function today(): SolarDate {
  const now = new Date();
  return { year: now.getFullYear(), month: now.getMonth() + 1, day: now.getDate() };
}

const untilTomorrow = () => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1).getTime() - now.getTime();
};

/** The date, also after midnight and after a night in the background, where timers stand still. */
export function useToday(): SolarDate {
  const [date, setDate] = useState(today);
  useEffect(() => {
    const look = () => setDate((last) => {
      const next = today();
      return next.day === last.day && next.month === last.month && next.year === last.year ? last : next;
    });
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => void (timer = setTimeout(() => {
      look();
      wait();
    }, untilTomorrow() + 50));
    wait();
    const stopFollowing = onAppState((state) => state === 'active' && look());
    return () => {
      clearTimeout(timer);
      stopFollowing();
    };
  }, []);
  return date;
}
