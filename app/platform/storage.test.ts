import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';

/** The browser's store as a page finds it that was opened anew. */
async function openPage(signedInAs?: { token: string; meId: string }) {
  vi.resetModules();
  vi.stubGlobal('signedInAs', signedInAs);
  return import('./storage.web');
}

function openTab() {
  const texts = new Map<string, string>();
  vi.stubGlobal('sessionStorage', {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
  });
  return openPage();
}

const replaceState = vi.fn();
beforeEach(async () => {
  vi.stubGlobal('history', { replaceState });
  await openTab();
});

test('reads see the writes that were asked for before them, also after a restart', async () => {
  const { localStore, secretStore } = await openPage();
  void localStore.setItem('key', 'first');
  void localStore.setItem('key', 'second');
  const between = localStore.getItem('key');
  void localStore.removeItem('key');
  void localStore.setItem('other', 'kept');
  void secretStore.setItem('token', 'secret');
  expect([await between, await localStore.getItem('key')]).toEqual(['second', null]);

  const later = await openPage();
  void later.localStore.clear();
  expect(await later.localStore.getItem('other')).toBeNull();
  expect(await later.secretStore.getItem('token')).toBe('secret');
});

test('a page opened as somebody starts with nothing of an earlier time, and leaves the other tabs as they are', async () => {
  const earlier = await openPage({ token: 'old', meId: '7' });
  await earlier.localStore.setItem('persist:root', 'state of another time');
  const citizen = await openTab();
  await citizen.localStore.setItem('meId', '100');

  const { localStore, secretStore } = await openPage({ token: 'new', meId: '7' });
  expect(await Promise.all([localStore.getItem('persist:root'), localStore.getItem('meId'), secretStore.getItem('token')]))
    .toEqual([null, '7', 'new']);
  expect(replaceState).toHaveBeenCalledWith(null, '', '/');
  expect(await (await openPage()).localStore.getItem('meId')).toBe('7');
  expect(await (await openTab()).localStore.getItem('meId')).toBe('100');
});
