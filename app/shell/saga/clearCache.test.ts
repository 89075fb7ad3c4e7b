import { OrderedSet } from 'immutable';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import { edgeActions } from '../../base/edgeActions';
import { lifecycle, me, type ChangeTab } from '../../session/actions';
import { startClient, type Client } from '../../store/testClient';

let service: LocalService;
let client: Client;
beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  client = await startClient(service);
  client.dispatch(me.addId({ id: '101' }));
}, 30_000);
afterAll(async () => {
  client.stop();
  await service.stop();
});

const idsOf = (stateKey: string, slice: string) =>
  client.select((state) => (state.getIn([stateKey, slice, 'itemIds']) as OrderedSet<string> | undefined)?.size);

function fill(stateKey: string, slice: string, size: number) {
  const itemIds = Array.from({ length: size }, (_, index) => `${stateKey}${index}`);
  client.dispatch(edgeActions.addList('FIRST', 'GET_LIST', { [slice]: { itemIds } }, stateKey, [], stateKey));
}

it.each<[ChangeTab, stateKey: string, slice: string, size: number, left: number | undefined]>([
  [{ tab: 'messenger', count: 0 }, 'userThreadIds', '101', 60, 60],
  [{ tab: 'messenger', count: 0 }, 'userThreadIds', '101', 61, undefined],
  [{ tab: 'homeApp', count: 12 }, 'HasHomeEntries', '600001', 61, 12],
  [{ tab: 'newfeed', count: 5 }, 'InFeed', '101_', 61, 5],
  [{ tab: 'notify', count: 5 }, 'HasNotify', '101_1', 61, 5],
  [{ tab: 'group', groupId: '7' }, 'HasEntry', '7', 60, 60],
  [{ tab: 'groupMessenger', groupId: '7' }, 'HasComment', '7', 2, undefined],
])('leaving %o cuts %s of %s from %i to %s', (change, stateKey, slice, size, left) => {
  fill(stateKey, slice, size);
  client.dispatch(lifecycle.changeTab(change));
  expect(idsOf(stateKey, slice)).toBe(left);
});

it('empties a long group and reads its first page again', async () => {
  fill('HasEntry', '8', 61);
  client.dispatch(lifecycle.changeTab({ tab: 'group', groupId: '8' }));
  expect(idsOf('HasEntry', '8')).toBeUndefined();
  const firstPage = expect.objectContaining({ path: '/8/entries', query: expect.objectContaining({ limit: '12', maxscore: '0' }) });
  await vi.waitFor(() => expect(service.requests).toContainEqual(firstPage), 3000);
});
