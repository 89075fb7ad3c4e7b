import { expect, test } from 'vitest';
import { lunarDateOf } from './lunarDate';

test.each([
  // As printed when the days of UTC+8 counted.
  ['1938-08-25', '1/7 1938 leap'],
  ['1965-02-02', '1/1 1965'],
  ['1967-12-02', '1/11 1967'],
  // New years that fall on another day than China's.
  ['1968-01-29', '1/1 1968'],
  ['1969-02-16', '1/1 1969'],
  ['1985-01-21', '1/1 1985'],
  ['2007-02-17', '1/1 2007'],
  ['2030-02-02', '1/1 2030'],
  ['2024-02-09', '30/12 2023'],
  ['2025-01-29', '1/1 2025'],
  ['2026-02-17', '1/1 2026'],
  // Leap months, and the autumn of 2033, which has a month without a major term that isn't one.
  ['2023-03-22', '1/2 2023 leap'],
  ['2025-07-25', '1/6 2025 leap'],
  ['2033-08-25', '1/8 2033'],
  ['2033-12-22', '1/11 2033 leap'],
  ['2034-02-19', '1/1 2034'],
])('%s is %s', (date, lunar) => {
  const [year = 0, month = 0, day = 0] = date.split('-').map(Number);
  const found = lunarDateOf({ year, month, day });
  expect(`${found.day}/${found.month} ${found.year}${found.isLeap ? ' leap' : ''}`).toBe(lunar);
});
