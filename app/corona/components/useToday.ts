import { useMemo } from 'react';
import { useNow } from '../../base/components/useNow';
import { dayStart } from '../../base/timeLabels';
import type { SolarDate } from '../lunarDate';

/** The date, also after midnight. */
export function useToday(): SolarDate {
  const start = dayStart(useNow((now) => dayStart(now, 1)));
  return useMemo(() => {
    const date = new Date(start);
    return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
  }, [start]);
}
