import { julianDayNumber, lunarDateOf, sunLongitude, type LunarDate, type SolarDate } from './lunarDate';
import { mansions } from './mansions';

/** The ten heavenly stems. */
const can = ['Giáp', 'Ất', 'Bính', 'Đinh', 'Mậu', 'Kỷ', 'Canh', 'Tân', 'Nhâm', 'Quý'];
/** The twelve earthly branches. */
const chi = ['Tý', 'Sửu', 'Dần', 'Mão', 'Thìn', 'Tỵ', 'Ngọ', 'Mùi', 'Thân', 'Dậu', 'Tuất', 'Hợi'];

/** The branches of the auspicious days, by lunar month; the second half of the year repeats the first. */
const hoangdao = [
  ['Tý', 'Sửu', 'Tỵ', 'Mùi'],
  ['Dần', 'Mão', 'Mùi', 'Dậu'],
  ['Thìn', 'Tỵ', 'Dậu', 'Hợi'],
  ['Ngọ', 'Mùi', 'Sửu', 'Dậu'],
  ['Thân', 'Dậu', 'Sửu', 'Mão'],
  ['Tuất', 'Hợi', 'Mão', 'Tỵ'],
];

/** The solar terms, one for every 15 degrees that the sun moves on from the spring equinox. */
const tietkhi = [
  'Xuân Phân', 'Thanh minh', 'Cốc Vũ', 'Lập Hạ', 'Tiểu Mãn', 'Mang Chủng', 'Hạ Chí', 'Tiểu Thử', 'Đại thử', 'Lập thu', 'Xử thử', 'Bạch lộ',
  'Thu phân', 'Hàn lộ', 'Sương giáng', 'Lập đông', 'Tiểu tuyết', 'Đại tuyết', 'Đông chí', 'Tiểu hàn', 'Đại hàn', 'Lập xuân', 'Vũ Thủy', 'Kinh trập',
];

/** Which of a day's twelve double-hours are good, by the day's branch; after six branches they repeat. */
const gioHoangDaoPatterns = ['110100101100', '001101001011', '110011010010', '101100110100', '001011001101', '010010110011'];

const stem = (count: number) => can[count % 10]!;
const branch = (count: number) => chi[count % 12]!;

const branchOfDay = (date: SolarDate) => branch(julianDayNumber(date) + 1);
export const dayName = (date: SolarDate) => `${stem(julianDayNumber(date) + 9)} ${branchOfDay(date)}`;
export const monthName = ({ year, month }: LunarDate) => `${stem(12 * year + month + 3)} ${branch(month + 1)}`;
export const yearName = ({ year }: LunarDate) => `${stem(year + 6)} ${branch(year + 8)}`;
/** Of the double-hour with which a day begins. */
export const firstHourName = (date: SolarDate) => `${stem(2 * (julianDayNumber(date) - 1))} ${chi[0]}`;

const leapMark = ({ isLeap }: LunarDate) => (isLeap ? ' nhuận' : '');

/** What a day, its lunar month and its lunar year are called. */
export function canChiLine(date: SolarDate) {
  const lunar = lunarDateOf(date);
  return `Ngày ${dayName(date)},  Tháng ${monthName(lunar)}${leapMark(lunar)},  Năm ${yearName(lunar)}`;
}

export const lunarMonthName = (lunar: LunarDate) => `tháng ${lunar.month}${leapMark(lunar)}`;

export const isAuspicious = (date: SolarDate, { month }: LunarDate = lunarDateOf(date)) =>
  hoangdao[(month - 1) % 6]!.includes(branchOfDay(date));

/** The one in force when the day ends. */
export const getSolarTerm = (date: SolarDate) => tietkhi[Math.floor(sunLongitude(julianDayNumber(date) + 1) / 15)]!;

const hoursOf = (date: SolarDate, kind: '0' | '1') => {
  const pattern = gioHoangDaoPatterns[(julianDayNumber(date) + 1) % 6]!;
  return chi.flatMap((name, place) => (pattern[place] === kind ? [`${name} (${(2 * place + 23) % 24}h-${(2 * place + 1) % 24}h)`] : []));
};
export const getGioHoangDao = (date: SolarDate) => hoursOf(date, '1');
export const getGioHacDao = (date: SolarDate) => hoursOf(date, '0');

const FIRST_MANSION = julianDayNumber({ year: 2020, month: 2, day: 21 });

/** What the day is good for, and what to avoid on it. */
export function getAdvice(date: SolarDate) {
  const index = (julianDayNumber(date) - FIRST_MANSION) % 28;
  const [good, bad] = mansions.at(index)!;
  return { good, bad };
}
