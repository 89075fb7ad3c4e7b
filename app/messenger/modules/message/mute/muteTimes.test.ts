import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countTimeTurnOffNotifi, muteDurations, newTiming } from './muteTimes';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 6, 10, 7) }));
afterEach(() => void vi.useRealTimers());

const at = (day: number, hours: number, minutes: number) => new Date(2024, 4, day, hours, minutes).getTime();

test.each([
  ['within hours', at(6, 14, 5), '14:05'],
  ['late the same day', at(6, 21, 30), '21:30'],
  ['the next morning', at(7, 6, 7), '6:07 ngày mai'],
  ['past', at(6, 9, 0), '9:00'],
])('the end of a mute reads as a time of day: %s', (_, end, text) => expect(newTiming(end)).toBe(text));

test('the longest mute has no end that one could read', () => {
  const ends = muteDurations.map(countTimeTurnOffNotifi);
  expect(ends[0]).toBe(at(6, 10, 22));
  expect(newTiming(ends.at(-1)!)).toBe('khi được bật lại');
});
