import { Random } from '../sample/random';
import maps from './maps.json';

const DAY = 86_400_000;

export interface Place {
  name: string;
  path: string;
  cases: number;
}

/** Where many people live, there are many cases; in thousands. */
const provinces: Record<string, number> = {
  'TP. Hồ Chí Minh': 610, 'Hà Nội': 540, 'Bình Dương': 384, 'Hải Phòng': 132, 'Đồng Nai': 106, 'Nghệ An': 98, 'Bắc Giang': 91, 'Vĩnh Phúc': 88,
  'Quảng Ninh': 84, 'Bắc Ninh': 80, 'Đà Nẵng': 74, 'Khánh Hòa': 66, 'Cần Thơ': 50, 'Tây Ninh': 47, 'Thanh Hóa': 45,
};
/** In millions. */
const countries: Record<string, number> = {
  US: 103, IN: 45, FR: 39, DE: 38, BR: 37, KR: 34, JP: 33, IT: 26, GB: 25, RU: 24, TR: 17, ES: 14, AU: 12, AR: 10, NL: 8.6, MX: 7.6,
  IR: 7.5, ID: 6.8, PL: 6.6, CO: 6.4, PT: 5.6, UA: 5.5, MY: 5.1, TH: 4.8, CA: 4.7, PE: 4.5, PH: 4.1, ZA: 4, CN: 22,
};

const random = new Random(19);
const byCases = (one: Place, other: Place) => other.cases - one.cases;

/** The provinces with the most cases first. */
export const vietnam: Place[] = maps.vietnam
  .map(({ name, path }) => ({ name, path, cases: Math.round((provinces[name] ?? random.between(4, 40)) * 1000 + random.between(0, 999)) }))
  .sort(byCases);

const total = vietnam.reduce((sum, { cases }) => sum + cases, 0);

const nameOf = new Intl.DisplayNames('vi', { type: 'region' });
export const world: Place[] = maps.world
  .map(({ code, name, path }) => ({
    name: (code && nameOf.of(code)) || name,
    path,
    cases: code === 'VN' ? total : Math.round((countries[code] ?? random.between(1, 150) / 100) * 1e6 + random.between(0, 9999)),
  }))
  .sort(byCases);

/** New cases of a day; each day keeps its number. */
function newCases(day: number): number {
  const wave = 1500 + 900 * Math.sin(day / 9) + 250 * Math.sin(day / 2.3);
  // On Sundays fewer people are tested.
  return Math.round(wave * (new Date(day * DAY).getUTCDay() === 0 ? 0.7 : 1));
}

/** The country's numbers as they are now. */
export function today() {
  const day = Math.floor(Date.now() / DAY);
  const days = Array.from({ length: 30 }, (_, index) => day - 29 + index);
  const ill = Math.round(newCases(day) * 11.4);
  const died = Math.round(total * 0.0037);
  return {
    total,
    ill,
    died,
    recovered: total - ill - died,
    days: days.map((one) => ({ date: new Date(one * DAY), cases: newCases(one) })),
  };
}

export const ages: [group: string, percent: number][] = [
  ['0–17', 18], ['18–29', 24], ['30–49', 33], ['50–64', 17], ['Từ 65', 8],
];
export const doses: [name: string, percent: number][] = [
  ['Mũi 1', 96], ['Mũi 2', 93], ['Mũi nhắc lại', 71],
];
/** Of the town itself, in the last seven days. */
export const wards: [name: string, cases: number][] = [
  ['Hòa Phú', 42], ['Phú Lộc', 31], ['An Thạnh', 27], ['Rạch Sen', 16], ['Tân Hòa', 11], ['Vĩnh An', 6],
];
