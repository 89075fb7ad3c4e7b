import type { Page } from '@playwright/test';

/** Where a finger goes, again and again: along and across the town. */
const STROKES = [[-180, 0], [0, -350], [180, 0], [0, 350], [-150, -300], [150, 300]] as const;
const STEPS = 30;

/** Drags the map with a finger, and tells how many frames came in time. */
export async function dragMap(page: Page): Promise<string> {
  const device = await page.context().newCDPSession(page);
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
  const inTime = frames.filter((frame) => frame <= 20).length / frames.length;
  return `Frames within 20 ms while it is dragged: ${Math.round(inTime * 100)} of 100, the slowest ${Math.round(Math.max(...frames))} ms (aim: 95)`;
}
