/*
 * Answers with the current weather, a forecast for seven days and the offices' meetings, all
 * worked out from sample data and the clock. Nothing is stored between requests.
 */
import type { Route } from '../api';
import { DAY, meetings, weatherOf } from '../sample/weather';

const partOfDay = () => {
  // Local time is UTC plus seven, whatever zone the machine is in: 23 hours UTC becomes 30, then
  // 6, the first hour of day.
  const hour = (new Date().getUTCHours() + 7) % 24;
  return hour >= 6 && hour < 18 ? 'd' : 'n';
};

/** The weather, and what the town's offices do on a day. */
export function weatherRoutes(route: Route): void {
  const open = { open: true };
  route(
    'GET',
    '/data/2.5/weather',
    ({ query }) => {
      const { description, code, highest, lowest } = weatherOf(query, Date.now());
      const now = partOfDay();
      // One degree inside the day's range: 33 and 25 give 32 by day and 26 by night.
      return { main: { temp: now === 'd' ? highest - 1 : lowest + 1 }, weather: [{ description, icon: code + now }] };
    },
    open,
  );
  route(
    'GET',
    '/data/2.5/forecast/daily',
    ({ query }) => ({
      list: Array.from({ length: 7 }, (_, ahead) => {
        // Milliseconds, with today as the first day; dt below is in whole seconds.
        const time = Date.now() + ahead * DAY;
        const { code, highest, lowest, humidity } = weatherOf(query, time);
        return { dt: Math.floor(time / 1000), temp: { min: lowest, max: highest }, humidity, weather: [{ icon: `${code}d` }] };
      }),
    }),
    open,
  );

  route(
    'GET',
    '/api/ctkh/GetListCTKHByDB',
    ({ query: { BeginDate: day = '' } }) => ({
      Object: meetings.map(([start, end, TenChuongTrinh, DiaDiem]) => ({ NgayBatDau: `${day} ${start}`, NgayKetThuc: `${day} ${end}`, TenChuongTrinh, DiaDiem })),
    }),
    open,
  );
}
