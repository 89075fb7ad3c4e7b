import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import type { Id } from '../../base/types';
import { SAVED_STATE } from '../../platform/storage/keyValueStore';
import { startClient, type Client } from '../../store/testClient';
import type { AnnouncementContent } from '../types';

const [GROUP, FORUM] = ['700003', '700004'] as const;
const TAB = `${GROUP}_800001`;
const slow = { timeout: 15_000 };

let service: LocalService;
let client: Client;
let actions: typeof import('../actions');

beforeAll(async () => void (service = await startLocalService({ port: 0, threads: 1, messages: 1 })));
afterAll(() => service.stop());
beforeEach(async () => {
  service.requests.length = 0;
  await startAnew();
});
afterEach(() => client.stop());

/** On another phone. */
async function startAnew() {
  await start();
  await client.secret.setItem('token', service.signIn('130').token);
  await client.local.setItem('meId', '130');
  client.dispatch((await import('../../session/actions')).me.addId({ id: '130' }));
}

async function start(phone?: Client) {
  client = await startClient(service, phone);
  actions = await import('../actions');
}

const stateAt = (...path: string[]) => client.store.getState().getIn(path) as any;
const idsAt = (...path: string[]): Id[] => stateAt(...path, 'itemIds')?.toArray() ?? [];
const statusOf = (entryId: Id) => stateAt('Entry', entryId, 'fetchStatus');
const filesOf = (entryId: Id) => idsAt('HasAttachment', entryId).map((id) => stateAt('Attachment', id, 'data', 'name'));
const sent = (method: string, path: RegExp) => service.requests.filter((request) => request.method === method && path.test(request.path));
const toasts = async () => (await import('../../platform/layers/toast.node')).shownToasts;
const uploads = () => sent('POST', /^\/dir\/(?!assign)/).length;

const photo = (id: Id) => ({ isLocal: true, data: { id, mime: 'image/png', name: `${id}.png`, url: `data:image/png,${id}` } });
const report = (offlineId: Id, ...photos: Id[]): AnnouncementContent => ({
  offlineId,
  attachmentIds: photos,
  attachments: Object.fromEntries(photos.map((id) => [id, photo(id)])),
  tagged: ['101'],
  content: offlineId, contentMd: '{}', hasDetail: false, detail: '', detailMd: '{}',
  title: '', objectType: 2, tagIds: ['800001'], extend: '{}', fromMobile: true,
});

it('shows a report with its photos at once, and sends it when the last of them is stored', async () => {
  client.dispatch(actions.entryUiAction.getList(GROUP, 'FIRST', undefined, TAB, { tagIds: '800001', limit: 3 }));
  await vi.waitFor(() => expect(idsAt('HasEntry', TAB)).toHaveLength(3), slow);
  const succeeded = vi.fn();
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-1', 'z', 'a', 'm'), succeeded));
  expect([idsAt('HasEntry', GROUP)[0], idsAt('HasEntry', TAB)[0], statusOf('r-1')]).toEqual(['r-1', 'r-1', 'posting']);
  expect(filesOf('r-1')).toEqual(['z.png', 'a.png', 'm.png']);

  await vi.waitFor(() => expect(succeeded).toHaveBeenCalledOnce(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  expect([idsAt('HasEntry', TAB)[0], statusOf(id), filesOf(id)]).toEqual([id, 'normal', ['z.png', 'a.png', 'm.png']]);
  expect(['r-1', 'z'].map((gone) => [stateAt('Entry', gone), stateAt('Attachment', gone)])).toEqual(Array(2).fill([undefined, undefined]));
  expect(sent('POST', /entries$/)).toMatchObject([{ body: { Tagged: { 'r-1': { itemIds: ['101'] } }, Entry: { 'r-1': { data: { userId: '130' } } } } }]);
});

it('marks a report as failed when a photo can’t be stored, and after a restart sends it with what was missing', async () => {
  const failed = vi.fn();
  service.interfere({ path: /^\/dir\/(?!assign)/ }, { status: 500, times: 1 });
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-2', 'b', 'a'), undefined, failed));
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce(), slow);
  expect([statusOf('r-2'), filesOf('r-2'), uploads()]).toEqual(['PostFailed', ['b.png', 'a.png'], 2]);
  expect(await toasts()).toEqual([expect.stringContaining('Phản ánh chưa được gửi')]);

  await client.persistor.flush();
  client.stop();
  // Earlier versions marked no file.
  await client.local.setItem(SAVED_STATE, (await client.local.getItem(SAVED_STATE))!.replaceAll('isLocal', 'unknown'));
  await start(client);
  expect(await toasts()).toEqual([expect.stringContaining('Còn 1 bài chưa được gửi')]);
  await vi.waitFor(() => expect(stateAt('Attachment', 'b', 'isLocal') ?? stateAt('Attachment', 'a', 'isLocal')).toBe(true));
  client.dispatch(actions.anncAction.resendAnnc(GROUP, 'r-2'));
  await vi.waitFor(() => expect(stateAt('Entry', 'r-2')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  expect([statusOf(id), filesOf(id), uploads()]).toEqual(['normal', ['b.png', 'a.png'], 3]);
  expect(sent('POST', /entries$/)).toMatchObject([{ body: { Tagged: { 'r-2': { itemIds: ['101'] } } } }]);
});

it('sends a photo whose address is still that of the run before', async () => {
  const failed = vi.fn();
  service.interfere({ path: /^\/dir\/(?!assign)/ }, { status: 500, times: 1 });
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-11', 'n'), undefined, failed));
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce(), slow);
  await client.persistor.flush();
  client.stop();
  await start(client);
  const { data } = photo('n');
  const attachments = { n: { isLocal: true, data: { ...data, url: 'blob:nodedata:gone' } } };
  client.dispatch(actions.anncAction.updateAnnc('r-11', GROUP, { ...report('r-11', 'n'), attachments }));
  await vi.waitFor(() => expect(stateAt('Entry', 'r-11')).toBeUndefined(), slow);
  expect(filesOf(idsAt('HasEntry', GROUP)[0]!)).toEqual(['n.png']);
});

it('marks a report as failed whose answer doesn’t tell what became of it', async () => {
  const [succeeded, failed] = [vi.fn(), vi.fn()];
  for (const body of [{}, []]) service.interfere({ method: 'POST', path: `/${GROUP}/entries` }, { body, times: 1 });
  for (const id of ['r-8', 'r-9']) client.dispatch(actions.anncAction.postAnnc(GROUP, report(id), succeeded, failed));
  await vi.waitFor(() => expect(failed).toHaveBeenCalledTimes(2), slow);
  expect([statusOf('r-8'), statusOf('r-9'), succeeded.mock.calls]).toEqual(['PostFailed', 'PostFailed', []]);
});

it('tells who is about to sign in of what is still being sent, and marks what an earlier run was sending', async () => {
  service.interfere({ method: 'POST', path: `/${GROUP}/entries` }, { delay: 60_000, times: 1 });
  client.dispatch(actions.anncAction.remindOfUnsent());
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-3')));
  expect(await toasts()).toEqual([]);
  client.dispatch(actions.anncAction.remindOfUnsent());
  expect(await toasts()).toEqual([expect.stringContaining('Còn 1 bài chưa được gửi')]);
  await client.persistor.flush();
  client.stop();
  await start(client);
  await vi.waitFor(() => expect(statusOf('r-3')).toBe('PostFailed'));
});

const stored = async (id: Id) => {
  const answer = await fetch(`${service.url}/entries/${id}`, { headers: { Authorization: service.signIn('130').token } });
  return answer.status === 200 ? (await answer.json()).Entry?.[id]?.data.content : undefined;
};
const correct = (id: Id, content: string) => client.dispatch(actions.anncAction.updateAnnc(id, GROUP, { ...report(id), content }));
const posts = { method: 'POST', path: `/${GROUP}/entries` };
/** An entry's text here and on the server. */
const texts = async (id: Id) => [statusOf(id), stateAt('Entry', id, 'data', 'content'), await stored(id)];

it('takes at the start for sent what the server has, and reminds of the rest', async () => {
  for (const [id, spoiled] of [['r-12', { lost: 'answer' }], ['r-13', { lost: 'request' }]] as const) {
    service.interfere(posts, { ...spoiled, times: 1 });
    client.dispatch(actions.anncAction.postAnnc(GROUP, report(id)));
    await vi.waitFor(() => expect(statusOf(id)).toBe('PostFailed'), slow);
  }
  await client.persistor.flush();
  client.stop();
  await start(client);
  client.dispatch({ type: 'MQTT_CONNECTED' });
  await vi.waitFor(async () => expect(await toasts()).toEqual([expect.stringContaining('Còn 1 bài chưa được gửi')]), slow);
  await vi.waitFor(() => expect([statusOf('r-12'), statusOf('r-13')]).toEqual([undefined, 'PostFailed']), slow);
  const [, id] = idsAt('HasEntry', GROUP) as [Id, Id];
  expect(await texts(id)).toEqual(['normal', 'r-12', 'r-12']);
});

it('sends what failed and was corrected as it is now, also when its first text had arrived', async () => {
  service.interfere(posts, { lost: 'answer', times: 1 });
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('c-1')));
  await vi.waitFor(() => expect(statusOf('c-1')).toBe('PostFailed'), slow);
  service.interfere(posts, { status: 500, times: 1 });
  correct('c-1', 'Đúng');
  await vi.waitFor(() => expect(statusOf('c-1')).toBe('posting'), slow);
  await vi.waitFor(() => expect(statusOf('c-1')).toBe('PostFailed'), slow);

  await client.persistor.flush();
  client.stop();
  await start(client);
  client.dispatch(actions.entryUiAction.getList(GROUP, 'FIRST', undefined, undefined, { limit: 5 }));
  await vi.waitFor(() => expect(stateAt('Entry', 'c-1')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  await vi.waitFor(async () => expect(await texts(id)).toEqual(['normal', 'Đúng', 'Đúng']), slow);
  expect(sent('PUT', /c-1/)).toEqual([]);
});

it.each([
  ['its post is on the way', posts, [], 'c-2', 'c-3'],
  ['its photo is on the way', { path: /^\/dir\/(?!assign)/ }, ['z'], 'c-4', 'c-5'],
])('corrects and deletes a report while %s', async (_, request, photos, kept, deleted) => {
  service.interfere(request, { delay: 1000, times: 2 });
  client.dispatch(actions.anncAction.postAnnc(GROUP, report(kept, ...photos)));
  client.dispatch(actions.anncAction.postAnnc(GROUP, report(deleted, ...photos.map((photo) => `${photo}-3`))));
  await vi.waitFor(() => expect(service.requests.length).toBeGreaterThan(1));
  correct(kept, 'Đúng');
  client.dispatch(actions.entryUiAction.remove(GROUP, deleted));
  expect([idsAt('HasEntry', GROUP), stateAt('Entry', kept, 'data', 'content')]).toEqual([[kept], 'Đúng']);
  await vi.waitFor(() => expect(stateAt('Entry', kept)).toBeUndefined(), slow);
  const [id, ...more] = idsAt('HasEntry', GROUP) as [Id];
  expect(more).toEqual([]);
  await vi.waitFor(async () => expect(await texts(id)).toEqual(['normal', 'Đúng', 'Đúng']), slow);

  // What was never sent needn't be deleted.
  await vi.waitFor(() => expect(sent('DELETE', /entries/)).toHaveLength(photos.length > 0 ? 0 : 1), slow);
  await startAnew();
  client.dispatch(actions.entryUiAction.getList(GROUP, 'FIRST', undefined, undefined, { limit: 50 }));
  await vi.waitFor(() => expect(idsAt('HasEntry', GROUP)).toContain(id), slow);
  expect(idsAt('HasEntry', GROUP).map((entryId) => stateAt('Entry', entryId, 'data', 'content'))).not.toContain(deleted);
});

it('sends two reports side by side, and one to two groups with a single upload', async () => {
  const succeeded = vi.fn();
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-4', 'a', 'b'), succeeded));
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-5', 'd', 'c'), succeeded));
  client.dispatch(actions.addFeed([GROUP, FORUM], report('r-6', 'f', 'e'), succeeded));
  expect(idsAt('HasEntry', FORUM)).toHaveLength(1);
  await vi.waitFor(() => expect(succeeded).toHaveBeenCalledTimes(4), slow);

  expect(uploads()).toBe(6);
  const written = (groupId: Id) => Object.fromEntries(idsAt('HasEntry', groupId).map((id) => [stateAt('Entry', id, 'data', 'content'), filesOf(id)]));
  expect(written(GROUP)).toEqual({ 'r-4': ['a.png', 'b.png'], 'r-5': ['d.png', 'c.png'], 'r-6': ['f.png', 'e.png'] });
  expect(written(FORUM)).toEqual({ 'r-6': ['f.png', 'e.png'] });
  expect(idsAt('InFeed', '130')).toHaveLength(2);
});

it('uploads only the new photos of an edit', async () => {
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('r-7', 'a')));
  await vi.waitFor(() => expect(stateAt('Entry', 'r-7')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  const [stored] = idsAt('HasAttachment', id) as [Id];
  const created = stateAt('Entry', id, 'data', 'createdTime');
  const attachments = { [stored]: stateAt('Attachment', stored), n: photo('n') };
  const edited = { ...report(id), content: 'Sửa', extend: undefined, attachmentIds: ['n', stored], attachments };
  client.dispatch(actions.anncAction.updateAnnc(id, GROUP, edited));
  expect([statusOf(id), stateAt('Entry', id, 'data', 'content')]).toEqual(['putting', 'Sửa']);
  await vi.waitFor(() => expect(statusOf(id)).toBe('normal'), slow);
  expect([filesOf(id), uploads()]).toEqual([['n.png', 'a.png'], 2]);
  const data = { createdTime: created, userId: '130', extend: '{}' };
  expect(sent('PUT', /entries/)).toMatchObject([{ headers: { 'group-id': GROUP }, body: { Entry: { [id]: { data } } } }]);
});

it('uploads no file of this phone that others name in a report', async () => {
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('f-1')));
  await vi.waitFor(() => expect(stateAt('Entry', 'f-1')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  const body = { HasAttachment: { [id]: { itemIds: ['o-1', 'o-2'] } }, Attachment: { 'o-1': photo('o-1'), 'o-2': { data: photo('o-2').data } } };
  service.interfere({ method: 'GET', path: `/${GROUP}/entries` }, { body, times: 1 });
  client.dispatch(actions.entryUiAction.getList(GROUP, 'FIRST', undefined, undefined, { limit: 5 }));
  await vi.waitFor(() => expect(filesOf(id)).toEqual(['o-1.png', 'o-2.png']), slow);
  const attachments = stateAt('Attachment').toJS();
  client.dispatch(actions.anncAction.updateAnnc(id, GROUP, { ...report(id, 'o-1', 'o-2'), attachments, content: 'Sửa' }));
  await vi.waitFor(() => expect(statusOf(id)).toBe('normal'), slow);
  expect([await stored(id), uploads()]).toEqual(['Sửa', 0]);
});

it('keeps the last of two quick corrections, though the photo of the first is stored before', async () => {
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('c-5')));
  await vi.waitFor(() => expect(stateAt('Entry', 'c-5')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  for (const delay of [300, 1500]) service.interfere({ path: /^\/dir\/(?!assign)/ }, { delay, times: 1 });
  client.dispatch(actions.anncAction.updateAnnc(id, GROUP, report(id, 'n')));
  client.dispatch(actions.anncAction.updateAnnc(id, GROUP, { ...report(id, 'm'), content: 'Đúng' }));
  await vi.waitFor(() => expect(statusOf(id)).toBe('normal'), slow);
  expect([await texts(id), filesOf(id)]).toEqual([['normal', 'Đúng', 'Đúng'], ['m.png']]);
  expect(sent('PUT', /entries/)).toHaveLength(1);
});

it('keeps a photo that a failed correction adds, whatever is read meanwhile, for as long as it is wanted', async () => {
  client.dispatch(actions.anncAction.postAnnc(GROUP, report('c-4')));
  await vi.waitFor(() => expect(stateAt('Entry', 'c-4')).toBeUndefined(), slow);
  const [id] = idsAt('HasEntry', GROUP) as [Id];
  service.interfere({ path: /^\/dir\/(?!assign)/ }, { status: 500, times: 1 });
  client.dispatch(actions.anncAction.updateAnnc(id, GROUP, report(id, 'n')));
  await vi.waitFor(() => expect(statusOf(id)).toBe('PutFailed'), slow);
  client.dispatch(actions.entryUiAction.getList(GROUP, 'FIRST', undefined, undefined, { limit: 5 }));
  await vi.waitFor(() => expect(idsAt('HasEntry', GROUP)).toHaveLength(5), slow);
  expect(filesOf(id)).toEqual(['n.png']);

  const { fileCopyIds } = await import('../../platform/deviceFiles/fileCopies.node');
  expect(await fileCopyIds()).toEqual(['n']);
  client.dispatch(actions.entryUiAction.remove(GROUP, id));
  await vi.waitFor(() => expect(stateAt('Entry', id)).toBeUndefined(), slow);
  await client.persistor.flush();
  client.stop();
  await start(client);
  await vi.waitFor(async () => expect(await fileCopyIds()).toEqual([]));
});

it('sends twenty reports once each with all their photos, whatever failed, got lost or was cut off before', async () => {
  const restore = [
    service.interfere({}, { status: 500, every: 3 }),
    service.interfere({ path: /^\/dir\/(?!assign)/ }, { lost: 'request', every: 5 }),
    service.interfere({ method: 'POST', path: `/${FORUM}/entries` }, { lost: 'answer', every: 2 }),
  ];
  const ids = Array.from({ length: 20 }, (_, index) => `once-${index}`);
  const pictures = ids.flatMap((id) => [`${id}-a`, `${id}-b`]).map((id) => ({ ...photo(id).data, url: URL.createObjectURL(new Blob([id])) }));
  const post = (id: Id) => {
    const files = pictures.filter((picture) => picture.id.startsWith(`${id}-`));
    const attachments = Object.fromEntries(files.map((data) => [data.id, { isLocal: true, data }]));
    client.dispatch(actions.anncAction.postAnnc(FORUM, { ...report(id), attachmentIds: files.map((file) => file.id), attachments }));
  };
  ids.slice(0, 10).forEach(post);
  await vi.waitFor(() => expect(ids.slice(0, 10).map(statusOf)).not.toContain('posting'), slow);
  const before = uploads();
  ids.slice(10).forEach(post);
  await vi.waitFor(() => expect(uploads()).toBeGreaterThan(before), slow);
  await client.persistor.flush();
  client.stop();
  // They were good for that run only.
  pictures.forEach(({ url }) => URL.revokeObjectURL(url));
  restore.forEach((undo) => undo());

  await start(client);
  const marked = ids.filter((id) => statusOf(id) === 'PostFailed');
  expect(marked.length).toBeGreaterThan(5);
  await vi.waitFor(() => expect(pictures.filter(({ id, url }) => stateAt('Attachment', id, 'data', 'url') === url)).toEqual([]));
  for (const id of [...marked, ...marked]) client.dispatch(actions.anncAction.resendAnnc(FORUM, id));
  await vi.waitFor(() => expect(marked.map(statusOf).filter(Boolean)).toEqual([]), slow);

  const everything = ids.map((id) => [id, [`${id}-a.png`, `${id}-b.png`]]).sort();
  const listed = () => idsAt('HasEntry', FORUM).map((id) => [stateAt('Entry', id, 'data', 'content'), filesOf(id)]).filter(([content]) => ids.includes(content)).sort();
  expect(listed()).toEqual(everything);
  const { fileCopyIds } = await import('../../platform/deviceFiles/fileCopies.node');
  await vi.waitFor(async () => expect(await fileCopyIds()).toEqual([]));
  await startAnew();
  client.dispatch(actions.entryUiAction.getList(FORUM, 'FIRST', undefined, undefined, { limit: 50 }));
  await vi.waitFor(() => expect(listed()).toEqual(everything), slow);
}, 60_000);
