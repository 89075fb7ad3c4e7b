import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';

/** The browser's store as a page finds it that was opened anew. */
async function openPage(signedInAs?: { token: string; meId: string }) {
  vi.resetModules();
  vi.stubGlobal('signedInAs', signedInAs);
  return import('./storage.web');
}

/** Its members are its texts, as those of the browser's are. */
class Texts {
  [key: string]: unknown;
  getItem(key: string) {
    return this[key] ?? null;
  }
  setItem(key: string, text: string) {
    this[key] = text;
  }
  removeItem(key: string) {
    delete this[key];
  }
}

function openTab() {
  vi.stubGlobal('sessionStorage', new Texts());
  return openPage();
}

const replaceState = vi.fn();
beforeEach(async () => {
  vi.stubGlobal('history', { replaceState });
  vi.stubGlobal('localStorage', new Texts());
  vi.stubGlobal('window', new EventTarget());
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

test('what a page writes while it is left is there again, though the database no longer answers it', async () => {
  const { localStore } = await openPage();
  await localStore.setItem('state', 'before');
  const get = vi.spyOn(IDBObjectStore.prototype, 'get').mockReturnValue({} as IDBRequest);
  void localStore.getItem('other');
  await vi.waitFor(() => expect(get).toHaveBeenCalled());
  window.dispatchEvent(new Event('pagehide'));
  void localStore.setItem('state', 'last');
  get.mockRestore();

  vi.stubGlobal('window', new EventTarget());
  const next = await openPage();
  expect(await next.localStore.getItem('state')).toBe('last');
  await next.localStore.setItem('state', 'later');
  expect(await next.localStore.getItem('state')).toBe('later');
  expect(Object.keys(localStorage)).toEqual([]);
});

test('what the database has no room for is there again, also a secret, until it has some', async () => {
  const put = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  const { localStore, secretStore } = await openPage();
  await Promise.all([localStore.setItem('meId', '7'), secretStore.setItem('token', 'secret')]);
  const next = await openPage();
  expect(await Promise.all([next.localStore.getItem('meId'), next.secretStore.getItem('token')])).toEqual(['7', 'secret']);
  vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  await expect(next.localStore.setItem('meId', '8')).rejects.toThrow();
  put.mockRestore();
  await next.secretStore.clear();
  await next.localStore.setItem('meId', '8');
  expect(Object.keys(localStorage).filter((key) => key.includes('/'))).toEqual([]);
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
