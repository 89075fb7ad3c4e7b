import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../local-service';
import type { ListQuery } from '../base/components/lists/listPager';
import type { Id } from '../base/types';
import { startClient, type Client } from './testClient';

const [ME, GROUP] = ['101', '700004'] as const;
const numbers = (count: number) => Array.from({ length: count }, (_, index) => String(1000 + index));

let service: LocalService;
let client: Client;
let entryId: Id;

async function start(phone?: Client) {
  client = await startClient(service, phone);
  const session = await import('../session/actions');
  await client.secret.setItem('token', service.signIn(ME).token);
  client.dispatch(session.me.addId({ id: ME }));
}

beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1, notifications: 130 });
  const post = async (personId: Id, path: string, body: object) => {
    const headers = { Authorization: service.signIn(personId).token, 'Content-Type': 'application/json' };
    return (await fetch(service.url + path, { method: 'POST', headers, body: JSON.stringify(body) })).json();
  };
  [{ id: entryId }] = await post('130', `/${GROUP}/entries`, { Entry: { 'e-1': { data: { content: 'Cả phố nói về việc này' } } } });
  for (const id of numbers(500)) {
    await post('130', `/${entryId}/comments`, { HasComment: { [entryId]: { itemIds: [`c-${id}`] } }, Comment: { [`c-${id}`]: { data: { content: id } } } });
  }
  for (const id of numbers(300)) {
    await post(id, `/${entryId}/reactions`, { ReactionAll: { [entryId]: { itemIds: [id], items: { [id]: { data: { type: 2 } } } } } });
  }
  await start();
}, 60_000);
afterAll(async () => {
  client.stop();
  await service.stop();
});

/** Opens a list as its screen does, and returns what its end asks for. */
async function openPaged(query: (feed: typeof import('../feed/actions')) => ListQuery) {
  const { ListPager } = await import('../base/components/lists/listPager');
  const pager = new ListPager((intent) => client.dispatch(intent));
  pager.show({ limit: 50, ...query(await import('../feed/actions')) });
  return pager.getOlder;
}

it.each([
  ['comments', 500, () => ['HasComment', entryId], () => openPaged((feed) => ({ queryId: entryId, getListAction: feed.commentUiAction.getListComment }))],
  ['people who reacted', 300, () => ['ReactionAll', entryId], async () => {
    const { getOldReactionByType } = await import('../feed/actions');
    client.dispatch(getOldReactionByType(entryId, '0', true));
    return () => client.dispatch(getOldReactionByType(entryId, '0'));
  }],
  ['notices', 130, () => ['HasNotify', `${ME}_1`], () => openPaged((feed) => ({
    queryId: ME, searchKey: `${ME}_1`, searchParams: { type: '1' }, getListAction: feed.NotifyIdUiAction.getList,
  }))],
])('reaches all %s, also after the entry was opened again, the list was left, and the program has started anew', async (_, count, path, open) => {
  const size = () => (client.store.getState().getIn([...path(), 'itemIds']) as Set<Id> | undefined)?.size ?? 0;
  const readOn = async (getOlder: () => void, wanted: number) => {
    while (size() < wanted) {
      const before = size();
      getOlder();
      await vi.waitFor(() => expect(size()).not.toBe(before), 5000);
    }
  };
  const getOlder = await open();
  await readOn(getOlder, 100);
  const { entryUiAction } = await import('../feed/actions');
  await new Promise((answered) => client.dispatch(entryUiAction.getEntry(entryId, { forceGet: true, fetchIsSuccess: answered })));
  expect(size()).toBeGreaterThanOrEqual(100);
  await readOn(getOlder, count);

  const readAgain = async () => {
    const getMore = await open();
    await vi.waitFor(() => expect(size()).toBeLessThan(count), 5000);
    await readOn(getMore, count);
  };
  await readAgain();
  await client.persistor.flush();
  client.stop();
  await start(client);
  await readAgain();
}, 60_000);
