import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';

/** The browser's store as a page finds it that was opened anew. */
async function openPage(signedInAs?: { token: string; meId: string }) {
  vi.resetModules();
  vi.stubGlobal('signedInAs', signedInAs);
  return import('./storage.web');
}

const replaceState = vi.fn();
beforeEach(() => {
  vi.stubGlobal('history', { replaceState });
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

test('a page opened as somebody starts with nothing of who was there before', async () => {
  const before = await openPage();
  await before.localStore.setItem('persist:root', 'state of another person');
  const { localStore, secretStore } = await openPage({ token: 'theirs', meId: '7' });
  expect(await Promise.all([localStore.getItem('persist:root'), localStore.getItem('meId'), secretStore.getItem('token')]))
    .toEqual([null, '7', 'theirs']);
  expect(replaceState).toHaveBeenCalledWith(null, '', '/');
});
