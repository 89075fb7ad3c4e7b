import type { Route } from '../api';

const ZERO_CELSIUS = 273;

/** Always a warm day in Bình An, with a chance of rain. */
export function weatherRoutes(route: Route): void {
  const open = { open: true };
  route(
    'GET',
    '/data/2.5/weather',
    () => ({ main: { temp: ZERO_CELSIUS + 31 }, weather: [{ description: 'few clouds', icon: '02d' }] }),
    open,
  );
  route(
    'GET',
    '/data/2.5/forecast/daily',
    () => ({
      list: ['02d', '10d', '10d', '01d', '03d', '02d', '11d'].map((icon, day) => ({
        dt: Math.floor(Date.now() / 1000) + day * 86_400,
        temp: { min: ZERO_CELSIUS + 24 + (day % 2), max: ZERO_CELSIUS + 31 + (day % 3) },
        humidity: 70 + day * 2,
        weather: [{ icon }],
      })),
    }),
    open,
  );
}
