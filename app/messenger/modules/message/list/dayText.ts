import { daysBetween } from '../../../../base/timeLabels';

const WEEKDAYS = ['Chủ nhật', 'Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7'];
const LATEST = ['Hôm nay', 'Hôm qua', 'Hôm kia'];

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** What a day is called above its messages. A day without a time has only messages that are still being sent. */
export function dayText(time: number, now = Date.now()): string {
  const date = new Date(time || now);
  const ago = daysBetween(date.getTime(), now);
  const weekday = WEEKDAYS[date.getDay()] ?? '';
  if (ago >= 0 && ago < 7) return LATEST[ago] ?? weekday;
  return `${weekday}, ${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;
}
