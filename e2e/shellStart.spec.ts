import type { Page } from '@playwright/test';
import { expect, openAs, test } from './fixtures';
import { openConversation, turn } from './steps';

const home = (page: Page) => page.getByRole('heading', { name: 'COVID-19' });

/** Everything that the client keeps between its runs. */
const storedTexts = (page: Page) =>
  page.evaluate(async () => {
    const readAll = (name: string) =>
      new Promise<[string, string][]>((resolve, reject) => {
        const opening = indexedDB.open(name + (sessionStorage.getItem('openedAs') ?? ''));
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const texts = opening.result.transaction('texts').objectStore('texts');
          const [keys, values] = [texts.getAllKeys(), texts.getAll()];
          values.onsuccess = () => resolve(keys.result.map((key, index) => [String(key), values.result[index]]));
        };
      });
    return Object.fromEntries([...(await readAll('storage')), ...(await readAll('secrets'))]) as Record<string, string>;
  });

test('the first start signs a citizen in, the next one knows them', async ({ page, service }) => {
  const since = service.requests.length;
  const asked = (path: string) => service.requests.slice(since).filter((request) => request.path === path).length;

  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await expect.poll(() => service.broker.connected()).toHaveLength(1);
  expect([asked('/user/login'), asked('/renew_token')]).toEqual([1, 0]);
  const [client] = service.broker.connected();

  await page.reload();
  await expect(home(page)).toBeVisible();
  await expect.poll(() => asked('/renew_token')).toBe(1);
  await expect.poll(() => service.broker.connected()).toEqual([client]);
  expect(asked('/user/login')).toBe(1);
});

test('a tab in the background has no connection, and asks anew for what it wants to hear', async ({ page, service }) => {
  await page.goto('/', { waitUntil: 'commit' });
  await turn(page, 'hidden');
  await expect(home(page)).toBeVisible();
  await page.waitForTimeout(1000);
  expect(service.broker.connected()).toHaveLength(0);
  await turn(page, 'visible');
  await expect.poll(() => service.broker.connected()).toHaveLength(1);

  await turn(page, 'hidden');
  await expect.poll(() => service.broker.connected()).toHaveLength(0);
  await expect.poll(async () => (await storedTexts(page))['persist:root']).toContain('"User"');

  const since = service.requests.length;
  await turn(page, 'visible');
  await expect.poll(() => service.broker.connected()).toHaveLength(1);
  await expect
    .poll(() => service.requests.slice(since).filter(({ path }) => path.endsWith('/subscribes')).map(({ body }) => (body as any).type).sort())
    .toEqual(expect.arrayContaining(['chat', 'group', 'notify']));
});

test('a start on a slow processor goes on where the last one ended', async ({ page }) => {
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await turn(page, 'hidden');
  // Beside another window it would keep its state elsewhere, and begin without what that one has.
  const states = async () => Object.keys(await storedTexts(page)).filter((key) => key.startsWith('persist:'));
  await expect.poll(states).toEqual(['persist:root']);
});

test('a refused token leaves nothing of its user behind', async ({ page, service }) => {
  await openAs(page, '101');
  await expect.poll(() => service.broker.connected()).toHaveLength(1);
  await turn(page, 'hidden');
  await expect.poll(async () => (await storedTexts(page))['persist:root']).toContain('101');
  const before = await storedTexts(page);

  service.interfere({ path: '/renew_token' }, { status: 401, times: 1 });
  await page.reload();
  // The client starts anew in between, which ends whatever is asked of the page.
  await expect(async () => expect((await storedTexts(page)).meId).toBe('100')).toPass();
  await expect(home(page)).toBeVisible();
  await turn(page, 'hidden');
  await expect.poll(async () => (await storedTexts(page))['persist:root']).toBeTruthy();

  const after = await storedTexts(page);
  expect(after.token).not.toBe(before.token);
  expect(after.mqttClientId).toMatch(/^100_/);
  expect(Object.keys(JSON.parse(JSON.parse(after['persist:root']!).userThreadIds))).not.toContain('101');
});

test('what was chosen last is there after a new start, though the browser drops what its database is given then', async ({ page }) => {
  await page.addInitScript(() =>
    window.addEventListener('pagehide', () => {
      IDBObjectStore.prototype.put = function (_text, key) {
        return this.getKey(key!) as IDBRequest<IDBValidKey>;
      };
    }));
  await openConversation(page, '101', 'cid.102');
  const orange = page.getByRole('radio', { name: 'Cam' });
  const showColours = async () => {
    await page.getByRole('button', { name: 'Tùy chọn cuộc trò chuyện' }).click();
    await page.getByRole('button', { name: 'Đổi màu' }).click();
  };
  await showColours();
  await orange.click();
  await page.reload();
  await showColours();
  await expect(orange).toBeChecked();
});
