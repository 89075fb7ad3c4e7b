import { expect, test } from 'vitest';
import { canChiLine, dayName, firstHourName, getAdvice, getGioHacDao, getGioHoangDao, getSolarTerm, isAuspicious, monthName, yearName } from './almanac';
import { lunarDateOf, type SolarDate } from './lunarDate';

const dateOf = (text: string): SolarDate => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  return { year, month, day };
};

test.each([
  ['2020-01-28', 'Canh Ngọ', 'Mậu Dần', 'Canh Tý', false],
  ['2020-02-21', 'Giáp Ngọ', 'Mậu Dần', 'Canh Tý', false],
  ['2024-02-09', 'Quý Mão', 'Ất Sửu', 'Quý Mão', true],
  ['2024-02-10', 'Giáp Thìn', 'Bính Dần', 'Giáp Thìn', false],
  ['2025-01-01', 'Canh Ngọ', 'Đinh Sửu', 'Giáp Thìn', false],
  ['2025-01-29', 'Mậu Tuất', 'Mậu Dần', 'Ất Tỵ', false],
  ['2026-02-17', 'Nhâm Tuất', 'Canh Dần', 'Bính Ngọ', false],
  ['2026-02-19', 'Giáp Tý', 'Canh Dần', 'Bính Ngọ', true],
])('%s is a day %s of the month %s in the year %s; auspicious: %s', (text, day, month, year, auspicious) => {
  const date = dateOf(text);
  const lunar = lunarDateOf(date);
  expect([dayName(date), monthName(lunar), yearName(lunar), isAuspicious(date)]).toEqual([day, month, year, auspicious]);
});

test.each([
  ['2020-03-19', 'Kinh trập'],
  ['2020-03-20', 'Xuân Phân'],
  ['2020-12-21', 'Đông chí'],
  ['2021-02-03', 'Lập xuân'],
])('%s ends in the solar term %s', (date, term) => expect(getSolarTerm(dateOf(date))).toBe(term));

test('the days of a leap month are told from those of the month before', () => {
  const [first, second] = ['2025-06-25', '2025-07-25'].map((date) => canChiLine(dateOf(date)));
  expect(first).toContain('Tháng Quý Mùi,');
  expect(second).toContain('Tháng Quý Mùi nhuận,');
});

test('a day has six good and six bad double-hours', () => {
  const date = dateOf('2020-02-21');
  expect(firstHourName(date)).toBe('Giáp Tý');
  expect(getGioHoangDao(date)).toEqual(['Tý (23h-1h)', 'Sửu (1h-3h)', 'Mão (5h-7h)', 'Ngọ (11h-13h)', 'Thân (15h-17h)', 'Dậu (17h-19h)']);
  expect(getGioHacDao(date)).toEqual(['Dần (3h-5h)', 'Thìn (7h-9h)', 'Tỵ (9h-11h)', 'Mùi (13h-15h)', 'Tuất (19h-21h)', 'Hợi (21h-23h)']);
});

test.each([
  ['2020-02-23', 'Hư'],
  ['2020-03-07', 'Liễu'],
  ['2020-02-16', 'Phòng'],
  ['2020-01-28', 'Thất'],
  ['2027-01-07', 'Giác'],
])('the advice for %s is that of the mansion %s', (date, mansion) => {
  const { good, bad } = getAdvice(dateOf(date));
  expect(good + bad).toMatch(new RegExp(`sao ${mansion}`, 'i'));
});
