import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import type { Id } from '../../base/types';
import { startClient, type Client } from '../../store/testClient';
import type { AnnouncementContent } from '../types';

const GROUP = '700003';

let service: LocalService;
let client: Client;
let actions: typeof import('../actions');

beforeAll(async () => void (service = await startLocalService({ port: 0, threads: 1, messages: 1 })));
afterAll(() => service.stop());
beforeEach(async () => {
  service.requests.length = 0;
  client = await start();
  await client.secret.setItem('token', service.signIn('130').token);
  await client.local.setItem('meId', '130');
  client.dispatch({ type: 'SIGNED_IN' });
});
afterEach(() => client.stop());

async function start(phone?: Client) {
  const started = await startClient(service, phone);
  actions = await import('../actions');
  return started;
}

const stateAt = (...path: string[]) => client.store.getState().getIn(path) as any;
const idsAt = (...path: string[]): Id[] => stateAt(...path, 'itemIds')?.toArray() ?? [];
const sent = (method: string, path: RegExp) => service.requests.filter((request) => request.method === method && path.test(request.path));
const slow = { timeout: 12_000 };

const photo = (id: Id, text = id) => ({ data: { id, mime: 'image/png', name: `${id}.png`, url: `data:image/png,${text}` } });
const report = (offlineId: Id, ...photos: Id[]): AnnouncementContent => ({
  offlineId,
  attachmentIds: photos,
  attachments: Object.fromEntries(photos.map((id) => [id, photo(id)])),
  tagged: ['101'],
  content: `Báo cáo ${offlineId}`, contentMd: '{}', hasDetail: false, detail: '', detailMd: '{}',
  title: '', objectType: 2, tagIds: ['800001'], extend: '{"address":"Chợ Phú Lộc"}', fromMobile: true,
});
const fileNames = (entryId: Id) => idsAt('HasAttachment', entryId).map((id) => stateAt('Attachment', id, 'data', 'name'));

it('shows a report with its photos at once, and sends it when the last of them is stored', async () => {
  const succeeded = vi.fn();
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-1', 'z', 'a', 'm'), succeeded));
  expect(idsAt('HasEntry', GROUP)).toEqual(['r-1']);
  expect(stateAt('Entry', 'r-1', 'fetchStatus')).toBe('posting');
  expect(fileNames('r-1')).toEqual(['z.png', 'a.png', 'm.png']);

  await vi.waitFor(() => expect(succeeded).toHaveBeenCalledOnce(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  expect(fileNames(id)).toEqual(['z.png', 'a.png', 'm.png']);
  expect([stateAt('Entry', 'r-1'), stateAt('Attachment', 'z'), stateAt('Entry', id, 'fetchStatus')]).toEqual([undefined, undefined, 'normal']);
  expect(sent('POST', /entries$/)).toHaveLength(1);
  expect(service.requests.at(-1)).toMatchObject({ path: `/${GROUP}/entries`, body: { Tagged: { 'r-1': { itemIds: ['101'] } } } });
});
