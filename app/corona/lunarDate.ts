/**
 * Vietnam's lunar calendar, by its published rules: a month begins on the day of the new moon, the eleventh month holds
 * the winter solstice, and a year of thirteen months repeats the first month without a major solar term. Days are
 * Vietnam's (UTC+7), so it differs now and then from calendars that count China's. Before 1968 printed calendars counted
 * those of UTC+8, and so do the dates that people remember. Good for 1900 to 2100.
 */
export interface SolarDate {
  year: number;
  /** From 1. */
  month: number;
  day: number;
}

export interface LunarDate extends SolarDate {
  /** The month repeats the one before it. */
  isLeap: boolean;
}

const ZONE = 7 / 24;
const EARLIER_ZONE = 8 / 24;
const RADIANS = Math.PI / 180;
const UNIX_EPOCH = 2_440_588;
const DAY = 86_400_000;

const sin = (degrees: number) => Math.sin(degrees * RADIANS);

/** Counts days, from the start of astronomers' reckoning. */
export const julianDayNumber = ({ year, month, day }: SolarDate) => Date.UTC(year, month - 1, day) / DAY + UNIX_EPOCH;

const FIRST_OF_ZONE = julianDayNumber({ year: 1968, month: 1, day: 1 });
const zoneOf = (day: number) => (day < FIRST_OF_ZONE ? EARLIER_ZONE : ZONE);

/** By how much the even time of astronomy runs ahead of the clocks, in days. */
const aheadOfClocks = (centuries: number) => (64 + 55 * centuries + 60 * centuries ** 2) / 86_400;

/** Size and the multiples of the sun's and the moon's anomaly and the moon's distance from its node. */
const NEW_MOON_TERMS: [size: number, sun: number, moon: number, node: number][] = [
  [-0.4072, 0, 1, 0], [0.17241, 1, 0, 0], [0.01608, 0, 2, 0], [0.01039, 0, 0, 2], [0.00739, -1, 1, 0], [-0.00514, 1, 1, 0],
  [0.00208, 2, 0, 0], [-0.00111, 0, 1, -2], [-0.00057, 0, 1, 2], [0.00056, 1, 2, 0], [-0.00042, 0, 3, 0], [0.00042, 1, 0, 2],
  [0.00038, 1, 0, -2], [-0.00024, -1, 2, 0],
];

/** The day on which a new moon falls; the moon numbered 0 is the first of the year 2000. */
function newMoonDay(moon: number): number {
  const centuries = moon / 1236.85;
  const sunAnomaly = 2.5534 + 29.1053567 * moon;
  const moonAnomaly = 201.5643 + 385.81693528 * moon + 0.0107582 * centuries ** 2;
  const node = 160.7108 + 390.67050284 * moon - 0.0016118 * centuries ** 2;
  const mean = 2_451_550.09766 + 29.530588861 * moon + 0.00015437 * centuries ** 2;
  const rounder = 1 - 0.002516 * centuries;
  const shift = NEW_MOON_TERMS.reduce(
    (sum, [size, ofSun, ofMoon, ofNode]) =>
      sum + size * rounder ** Math.abs(ofSun) * sin(ofSun * sunAnomaly + ofMoon * moonAnomaly + ofNode * node),
    0,
  );
  const time = mean + shift - aheadOfClocks(centuries) + 0.5;
  return Math.floor(time + zoneOf(time));
}

/** Where the sun stands when a day begins, in degrees from the spring equinox. */
export function sunLongitude(day: number, zone = ZONE): number {
  const start = day - 0.5 - zone;
  const centuries = (start + aheadOfClocks((start - 2_451_545) / 36_525) - 2_451_545) / 36_525;
  const anomaly = 357.52911 + 35_999.05029 * centuries - 0.0001537 * centuries ** 2;
  const centre =
    (1.914602 - 0.004817 * centuries) * sin(anomaly) + (0.019993 - 0.000101 * centuries) * sin(2 * anomaly) + 0.000289 * sin(3 * anomaly);
  const mean = 280.46646 + 36_000.76983 * centuries + 0.0003032 * centuries ** 2;
  const apparent = mean + centre - 0.00569 - 0.00478 * sin(125.04 - 1934.136 * centuries);
  return ((apparent % 360) + 360) % 360;
}

const majorTerm = (day: number) => Math.floor(sunLongitude(day, zoneOf(day)) / 30);
const hasMajorTerm = (moon: number) => majorTerm(newMoonDay(moon)) !== majorTerm(newMoonDay(moon + 1));

const moonBefore = (day: number) => {
  const moon = Math.floor((day - 2_451_550) / 29.530588861) + 1;
  return [moon, moon - 1, moon - 2].find((one) => newMoonDay(one) <= day)!;
};

/** The moon that begins the month of a year's winter solstice. */
function eleventhMoon(year: number): number {
  const moon = moonBefore(julianDayNumber({ year, month: 12, day: 31 }));
  const day = newMoonDay(moon);
  return sunLongitude(day, zoneOf(day)) >= 270 ? moon - 1 : moon;
}

export function lunarDateOf(date: SolarDate): LunarDate {
  const today = julianDayNumber(date);
  const moon = moonBefore(today);
  const isPastEleventh = moon >= eleventhMoon(date.year);
  const solstice = isPastEleventh ? date.year : date.year - 1;
  const first = eleventhMoon(solstice);
  const hasThirteen = eleventhMoon(solstice + 1) - first === 13;
  const leap = hasThirteen ? Array.from({ length: 12 }, (_, place) => first + 1 + place).find((one) => !hasMajorTerm(one)) : undefined;
  const place = moon - first - (leap !== undefined && moon >= leap ? 1 : 0);
  return {
    day: today - newMoonDay(moon) + 1,
    month: ((place + 10) % 12) + 1,
    year: place >= 2 ? solstice + 1 : solstice,
    isLeap: moon === leap,
  };
}
