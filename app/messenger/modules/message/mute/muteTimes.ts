import { DAY, HOUR } from '../../../../base/timeLabels';

export interface MuteDuration {
  id: number;
  text: string;
  /** In milliseconds. */
  duration: number;
}

export const muteDurations: MuteDuration[] = [
  { id: 1, text: 'Trong 15 phút', duration: HOUR / 4 },
  { id: 2, text: 'Trong 1 giờ', duration: HOUR },
  { id: 3, text: 'Trong 4 giờ', duration: 4 * HOUR },
  { id: 4, text: 'Trong 8 giờ', duration: 8 * HOUR },
  { id: 5, text: 'Trong 24 giờ', duration: DAY },
  { id: 6, text: 'Cho đến khi bật lại', duration: 10_000_000 * DAY },
];

/** When a mute that begins now ends. */
export const countTimeTurnOffNotifi = (chosen: MuteDuration) => Date.now() + chosen.duration;

/** How long it is until a moment. */
export const removeCurrenTime = (time?: number) => (time ? time - Date.now() : undefined);

/** Until when a conversation is muted, for people to read. */
export function newTiming(time: number): string {
  const left = removeCurrenTime(time) ?? 0;
  if (left > DAY) return 'khi được bật lại';
  const end = new Date(time);
  const clock = `${end.getHours()}:${String(end.getMinutes()).padStart(2, '0')}`;
  const isTomorrow = left > 8 * HOUR && left < DAY && end.getDate() !== new Date().getDate();
  return isTomorrow ? `${clock} ngày mai` : clock;
}
