import { describe, expect, test } from 'vitest';
import { clockLabel, relativeTimeChange, relativeTimeLabel } from './timeLabels';

const at = (day: string, time = '12:00') => new Date(`${day}T${time}`).getTime();
const now = at('2024-03-14', '00:10');

describe('time labels', () => {
  test.each([
    ['no time', 0, '', undefined],
    ['no time that a calendar has', 1e18, '', undefined],
    ['half a minute ago', now - 30_000, 'Vừa xong', 31_000],
    ['in the future', now + 30_000, 'Vừa xong', 91_000],
    ['tomorrow', at('2024-03-15'), '15/03', at('2024-03-15', '12:01') + 1000 - now],
    ['minutes ago', now - 150_000, '2 phút trước', 30_000],
    ['last evening', at('2024-03-13', '21:00'), '3 giờ trước', 50 * 60_000],
    ['two calendar days ago', at('2024-03-12', '23:00'), '2 ngày trước', undefined],
    ['three days ago', at('2024-03-11'), 'Thứ Hai', undefined],
    ['on its seventh day', at('2024-03-07'), 'Thứ Năm', at('2024-03-15', '00:00') - now],
    ['eight days ago', at('2024-03-06'), '06/03', undefined],
    ['a day less than a year ago', at('2023-03-15'), '15/03', undefined],
    ['a year ago', at('2023-03-14'), '14/3/2023', undefined],
  ])('%s', (_, value, label, changesIn) => {
    expect(relativeTimeLabel(value, now, 'vi').replace('-', '/')).toBe(label);
    const change = relativeTimeChange(value, now);
    expect(change && change - now).toBe(changesIn);
    // Otherwise its timer would run again and again.
    if (change) expect(relativeTimeLabel(value, change, 'vi')).not.toBe(label);
  });

  test('the time of day is told for a day', () => {
    expect(clockLabel(at('2024-03-14', '00:05'), 'vi', now)).toBe('00:05');
    expect(clockLabel(at('2024-03-13', '23:50'), 'vi', now)).toBe('23:50 - Hôm qua');
    expect(clockLabel(at('2024-03-13', '00:10'), 'vi', now)).toBeUndefined();
    expect(clockLabel(1e18, 'vi', now)).toBeUndefined();
  });
});
