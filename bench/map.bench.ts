import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { startLocalService } from '../local-service';
import { findChromium } from '../scripts/chromium.mjs';
import { print, spread, type Timing } from './timing';

const OPENINGS = 5;
const SLOWDOWN = 4;
/** Where a finger goes, again and again: along and across the town. */
const STROKES = [[-180, 0], [0, -350], [180, 0], [0, 350], [-150, -300], [150, 300]] as const;
const STEPS = 30;

execFileSync('node', ['scripts/bundle.mjs', 'web'], { stdio: 'inherit' });
const service = await startLocalService({ port: 0, clientDir: 'dist/web' });
const browser = await chromium.launch({ executablePath: findChromium() });
const context = await browser.newContext({
  baseURL: service.url, viewport: { width: 412, height: 915 }, isMobile: true, hasTouch: true, permissions: ['geolocation'],
});
const page = await context.newPage();
const device = await context.newCDPSession(page);
await page.goto('/start-as/100');
await page.getByRole('heading', { name: 'COVID-19' }).waitFor();

const openings: number[] = [];
for (let round = 0; round < OPENINGS; round++) {
  // Each time the program is new, and so is the map.
  await page.goto('/Feedback/700003/feedback');
  const address = page.getByRole('button', { name: 'Vietnam' });
  await address.waitFor();
  await page.waitForTimeout(1000);
  await device.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await address.evaluate((button) => {
    button.addEventListener('click', ({ timeStamp }) => {
      const look = () => {
        const tiles = [...document.querySelectorAll('.leaflet-tile')];
        const stands = tiles.length > 0 && tiles.every((tile) => tile.classList.contains('leaflet-tile-loaded'));
        if (stands) Object.assign(window, { stood: performance.now() - timeStamp });
        else requestAnimationFrame(look);
      };
      look();
    }, true);
  });
  await address.click();
  openings.push((await (await page.waitForFunction(() => (window as unknown as { stood?: number }).stood)).jsonValue())!);
  await device.send('Emulation.setCPUThrottlingRate', { rate: 1 });
}

await device.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
await page.evaluate(() => {
  const frames: number[] = [];
  let last = performance.now();
  const note = (now: number) => {
    frames.push(now - last);
    last = now;
    requestAnimationFrame(note);
  };
  requestAnimationFrame(note);
  Object.assign(window, { frames });
});
const takeFrames = () => page.evaluate(() => (window as unknown as { frames: number[] }).frames.splice(0));
const placeOfMap = () => page.locator('.leaflet-map-pane').evaluate((pane) => (pane as HTMLElement).style.transform);
const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x = 0, y = 0) =>
  device.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x, y }] });
const frames: number[] = [];
for (const [right, down] of STROKES) {
  await page.waitForTimeout(500);
  const before = await placeOfMap();
  await takeFrames();
  await touch('touchStart', 206, 480);
  for (let step = 1; step <= STEPS; step++) {
    await touch('touchMove', 206 + (right * step) / STEPS, 480 + (down * step) / STEPS);
    await page.waitForTimeout(14);
  }
  frames.push(...(await takeFrames()));
  await touch('touchEnd');
  if ((await placeOfMap()) === before) throw new Error('The map stayed where it was');
}

const timings: Timing[] = [{ name: 'from the press to the whole map', ...spread(openings), aim: 1000 }];
print('The town on the map, processor slowed four times', timings);
const inTime = frames.filter((frame) => frame <= 20).length / frames.length;
console.log(`Frames within 20 ms while it is dragged: ${Math.round(inTime * 100)} of 100, the slowest ${Math.round(Math.max(...frames))} ms (aim: 95)`);
await browser.close();
process.exit();
