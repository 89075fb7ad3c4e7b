import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import type { GetListType, Id } from '../../base/types';
import { startClient, type Client } from '../../messenger/testing/client';

const [OFFICIAL, ME, TOWN, FORUM] = ['101', '102', '500000000001', '700004'];

let service: LocalService;
let client: Client;
let feed: typeof import('../actions') & typeof import('../selectors');

beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 2, messages: 1 });
  client = await startClient(service, ME);
  feed = { ...(await import('../actions')), ...(await import('../selectors')) };
  return () => client.stop();
});
afterAll(() => service.stop());

async function ask(personId: Id, method: string, path: string, body?: unknown) {
  const headers = { Authorization: service.signIn(personId).token, 'Company-Id': TOWN, 'Content-Type': 'application/json' };
  const answer = await fetch(service.url + path, { method, headers, body: JSON.stringify(body) });
  const text = await answer.text();
  return text ? JSON.parse(text) : undefined;
}

const key = `${ME}_1`;
const newCount = () => feed.getNewCount(client.getState(), ME, '1');
const load = (getType: GetListType = 'NEWER') =>
  new Promise<void>((finished) =>
    client.dispatch(feed.NotifyIdUiAction.getList(ME, getType, () => finished(), key, { type: '1', limit: 12 })));

it('counts what is new until the list was looked at, and keeps a notification read', async () => {
  await load();
  await expect.poll(() => feed.hasNotifySelector.getCountNtfc(client.getState(), key)).toBe(12);
  const [{ id: entryId }] = await ask(ME, 'POST', `/${FORUM}/entries`, {
    HasEntry: { [FORUM]: { itemIds: ['e-1'] } },
    Entry: { 'e-1': { data: { content: 'Ai có thang cho mượn?' } } },
  });
  await ask(OFFICIAL, 'POST', `/${entryId}/comments`, {
    HasComment: { [entryId]: { itemIds: ['c-1'] } },
    Comment: { 'c-1': { data: { content: 'Tôi có' } } },
  });
  await expect.poll(newCount).toBe(1);

  await load('OLDER');
  await expect.poll(() => feed.hasNotifySelector.getCountNtfc(client.getState(), key)).toBeGreaterThan(12);
  // Whoever reads further down hasn't seen it.
  expect(newCount()).toBe(1);
  await load();
  await expect.poll(newCount).toBe(0);
  const newest = () => feed.hasNotifySelector.getItemIds(client.getState(), key).first()!;
  const unread = () => feed.notifySelector.getField(client.getState(), newest(), 'unread');
  await expect.poll(unread).toBe(true);
  client.dispatch(feed.notifyUi.markRead(newest()));
  await expect.poll(unread).toBe(false);
  const stored = async () => (await ask(ME, 'GET', `/notify/${newest()}`)).Notify[newest()].data;
  await expect.poll(stored).toMatchObject({ action: 'comment', unread: false, content: 'Tôi có' });
});

it('has all of ten new groups after reading the list of groups twice', async () => {
  const names = Array.from({ length: 10 }, (_, index) => `Tổ ${index}`);
  const groupIds: Id[] = [];
  for (const name of names) {
    const [{ id }] = await ask(OFFICIAL, 'POST', `/${TOWN}/groups`, {
      HasGroup: { [TOWN]: { itemIds: [`g-${name}`] } },
      Group: { [`g-${name}`]: { data: { name, parentId: '-1' } } },
    });
    groupIds.push(id);
  }
  service.requests.length = 0;
  const reads = () => service.requests.filter(({ method, path }) => method === 'GET' && path === `/${ME}/groups`).length;
  const held = () => client.selectors.hasGroupSelectors.getItemIds(client.getState(), `${ME}_${TOWN}`);
  const isInactive = (id: Id) => client.selectors.groupSelectors.getField(client.getState(), id, 'isInactive');

  await Promise.all(groupIds.map((id) => ask(OFFICIAL, 'POST', `/${id}/members`, { HasUser: { [id]: { itemIds: [ME] } } })));
  await expect.poll(() => groupIds.map(isInactive)).toEqual(names.map(() => false));
  await expect.poll(reads, { timeout: 15_000 }).toBe(2);
  await expect.poll(() => held().isSuperset(groupIds)).toBe(true);

  await ask(OFFICIAL, 'DELETE', `/${groupIds[0]}/user/${ME}`);
  await expect.poll(() => groupIds.map(isInactive)).toEqual([true, ...names.slice(1).map(() => false)]);
  expect(reads()).toBe(2);
});
