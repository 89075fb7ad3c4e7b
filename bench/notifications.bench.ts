import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { startLocalService } from '../local-service';
import { findChromium } from '../scripts/chromium.mjs';
import { print, spread, time } from './timing';

const NOTIFICATIONS = 2000;

const service = await startLocalService({ port: 0, clientDir: 'dist/web', notifications: NOTIFICATIONS });
Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
const { secretStore } = await import('../app/platform/storage/storage');
const { token, meId } = service.signIn('101');
await secretStore.setItem('token', token);
const { persistor, store } = await import('../app/store/store');
const { me } = await import('../app/session/actions');
const { NotifyIdUiAction, getSearchKey1 } = await import('../app/feed/actions');
const { hasNotifySelector, notifySelector } = await import('../app/feed/selectors');
const { arrived } = await import('../app/base/mqttActions');

await persistor.restored;
store.dispatch(me.addId({ id: meId }) as never);
const listKey = getSearchKey1(meId, '1');
while (hasNotifySelector.getCountNtfc(store.getState(), listKey) < NOTIFICATIONS) {
  await new Promise<void>((finished) =>
    store.dispatch(NotifyIdUiAction.getList(meId, 'OLDER', () => finished(), listKey, { type: '1', limit: 500 })));
  await new Promise((merged) => setTimeout(merged, 20));
}

const notice = (id: string) => ({
  method: 'POST' as const,
  parentType: 'User',
  parentId: meId,
  edgeType: 'HasNotify',
  topic: 'others/notify',
  destinationName: 'others/notify',
  qos: 0,
  body: {
    HasNotify: { [meId]: { itemIds: [id] } },
    Notify: { [id]: { data: { id, action: 'comment', fromId: '102', router: ['700004', '700004001'], title: '<b>Hà</b> đã bình luận', unread: true } } },
  },
});
print(`${NOTIFICATIONS} notifications`, [
  await time('one new notification reaching state', async (round) => {
    const id = String(9_000_000_000 + round);
    store.dispatch(arrived(notice(id)) as never);
    while (!notifySelector.get(store.getState(), id)) await new Promise((resolve) => setTimeout(resolve));
  }, { aim: 1 }),
]);

execFileSync('node', ['scripts/bundle.mjs', 'web'], { stdio: 'inherit' });
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 412, height: 915 }, isMobile: true, hasTouch: true });
await page.goto(`${service.url}/start-as/${meId}`);
await page.getByRole('button', { name: /^Thông báo/ }).first().click();
const first = page.getByRole('button', { name: /đã đăng trong/ }).first();
await first.waitFor();

/** Scrolls as fast as a thumb does, down to the oldest. */
const { frames, rows, height } = await first.evaluate(async (row) => {
  let list = row.parentElement!;
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;
  const seen = { frames: [] as number[], rows: 0, height: 0 };
  let last = performance.now();
  for (let still = 0; still < 120; ) {
    const now = await new Promise<number>((next) => requestAnimationFrame(next));
    seen.frames.push(now - last);
    last = now;
    const before = list.scrollTop;
    list.scrollTop += 80;
    still = list.scrollTop === before ? still + 1 : 0;
    seen.rows = Math.max(seen.rows, list.querySelectorAll('[role=button]').length);
    seen.height = list.scrollHeight;
  }
  return seen;
});
print('The list of notifications', [{ name: 'a frame while scrolling', ...spread(frames), aim: 20 }]);
console.log(`Frames within 20 ms: ${((frames.filter((frame) => frame <= 20).length / frames.length) * 100).toFixed(1)} of 100 (aim: 95)`);
console.log(`Rows mounted at most: ${rows} (aim: 60), over ${height} px`);
await browser.close();
process.exit();
