import { expect, it } from 'vitest';
import { dayText } from './dayText';

const now = new Date(2026, 2, 1, 0, 5).getTime();

it.each([
  [0, 'Hôm nay'],
  [now, 'Hôm nay'],
  [new Date(2026, 1, 28, 23, 59).getTime(), 'Hôm qua'],
  [new Date(2026, 1, 27, 1).getTime(), 'Hôm kia'],
  [new Date(2026, 1, 26).getTime(), 'Thứ 5'],
  [new Date(2026, 1, 23, 23).getTime(), 'Thứ 2'],
  [new Date(2026, 1, 22, 23).getTime(), 'Chủ nhật, 22/02/2026'],
  [new Date(2026, 1, 1).getTime(), 'Chủ nhật, 01/02/2026'],
  [new Date(2026, 2, 2).getTime(), 'Thứ 2, 02/03/2026'],
])('%s is called %s', (time, text) => expect(dayText(time, now)).toBe(text));
