import { execFileSync } from 'node:child_process';
import { chromium, type Browser } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { startLocalService } from '../local-service';
import { print, spread, type Timing } from './timing';

const STARTS = 10;

execFileSync('node', ['scripts/bundle.mjs', 'web'], { stdio: 'inherit' });
const service = await startLocalService({ port: 0, clientDir: 'dist/web' });
const browser: Browser = await chromium.launch({ executablePath: findChromium() });
const phone = { viewport: { width: 412, height: 915 }, isMobile: true, hasTouch: true };

/** What a phone holds after its first run. */
async function signIn() {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  await page.goto(service.url);
  await page.getByText('COVID-19', { exact: true }).waitFor();
  await page.waitForTimeout(1000);
  const storageState = await context.storageState({ indexedDB: true });
  await context.close();
  return storageState;
}

async function start(storageState: Awaited<ReturnType<typeof signIn>>, slowdown: number) {
  const context = await browser.newContext({ ...phone, storageState });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript(() => {
    const look = () => {
      if (!document.body?.innerText.includes('COVID-19')) return requestAnimationFrame(look);
      const scripts = (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter(({ name }) => name.endsWith('.js'));
      const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
      return Object.assign(window, { shown: { time: performance.now(), bytes } });
    };
    requestAnimationFrame(look);
  });
  await page.goto(service.url);
  const shown = await page.waitForFunction(() => (window as unknown as { shown?: { time: number; bytes: number } }).shown);
  const value = await shown.jsonValue();
  await context.close();
  return value!;
}

const stored = await signIn();
const timings: Timing[] = [];
let bytes = 0;
for (const [name, slowdown, aim] of [['processor as it is', 1, 1000], ['processor slowed four times', 4, 3000]] as const) {
  const times: number[] = [];
  for (let round = 0; round < STARTS; round++) {
    const shown = await start(stored, slowdown);
    times.push(shown.time);
    bytes = shown.bytes;
  }
  timings.push({ name, ...spread(times), aim });
}
print('From the address to the first home screen, with a stored token', timings);
console.log(`First-load JavaScript: ${Math.round(bytes / 1024)} KB compressed (aim: 500)`);
await browser.close();
process.exit();
