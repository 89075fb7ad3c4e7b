import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import { buildReactionBody } from '../actions/reactions';
import { startClient, type Client } from '../testing/client';

const ENTRY = '700004001';
let service: LocalService;
let client: Client;

beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  client = await startClient(service, '130');
});
afterAll(async () => {
  await client.stop();
  await service.stop();
});

/** What the client shows of an object's reactions: mine, how many of each kind, and how many in all. */
function shown(id: string) {
  const { feed, meId } = client;
  const state = client.getState();
  const kinds = feed.reactionTypesSelector.getItemIds(state, id).toArray();
  return {
    mine: feed.reactionCodeSelector.getReactType(state, id, meId, 0) || 0,
    kinds: Object.fromEntries(kinds.map((kind) => [kind, feed.reactionTypesSelector.getTotalByType(state, id, Number(kind))])),
    total: feed.reactionAllSelector.getTotal(state, id),
  };
}

const react = (id: string, type: number, header?: Record<string, string>) =>
  client.dispatch(client.feed.reaction.updateReactType(id, type, header));
const sent = (id: string) =>
  service.requests.filter(({ method, path }) => method !== 'GET' && path.startsWith(`/${id}/reactions`));
const read = async (id: string) => {
  client.dispatch(client.feed.getFirstReaction(id));
  await expect.poll(() => client.getState().getIn(['ReactionAll', id, 'maxScore'])).toBeGreaterThan(0);
  return shown(id);
};

it('shows each change at once and leaves the server with the last one, however quick they are', async () => {
  const { total = 0, kinds } = await read(ENTRY);
  client.dispatch(client.feed.getOldReactionByType(ENTRY, '1'));
  const listed = () => client.feed.reactionCodeSelector.getUserIds(client.getState(), ENTRY, 1).size;
  await expect.poll(listed).toBe(kinds[1]);

  service.interfere({ method: 'POST', path: `/${ENTRY}/reactions` }, { delay: 300, times: 1 });
  react(ENTRY, 1);
  expect([shown(ENTRY), listed()]).toEqual([{ mine: 1, kinds: { ...kinds, 1: kinds[1]! + 1 }, total: total + 1 }, 0]);
  await expect.poll(() => sent(ENTRY)).toHaveLength(1);
  react(ENTRY, 0);
  expect(shown(ENTRY)).toEqual({ mine: 0, kinds, total });
  react(ENTRY, 6);
  const last = { mine: 6, kinds: { ...kinds, 6: 1 }, total: total + 1 };
  expect(shown(ENTRY)).toEqual(last);
  await expect.poll(() => sent(ENTRY)).toHaveLength(2);
  expect(sent(ENTRY)[1]?.body).toEqual({ ReactionAll: { [ENTRY]: { itemIds: ['130'], items: { 130: { data: { type: 6 } } } } } });

  react(ENTRY, 0);
  expect(shown(ENTRY)).toEqual({ mine: 0, kinds, total });
  await expect.poll(() => sent(ENTRY).at(-1)?.method).toBe('DELETE');
});

it('keeps what the user did when a page comes that was asked for before', async () => {
  const FORUM = '700004';
  const id = `${FORUM}003`;
  const { entryUiAction, commentUi, commentUiAction, commentSelectors, hasCommentSelectors } = client.feed;
  const getEntries = (done: () => void) => entryUiAction.getList(FORUM, 'FIRST', done, undefined, { limit: 12 }, { forceGet: true });
  const getComments = (done: () => void) => commentUiAction.getListComment(id, 'FIRST', done, undefined, { limit: 12 }, { forceGet: true });
  const load = (getPage: typeof getEntries) => new Promise<void>((done) => client.dispatch(getPage(done)));
  /** Reads a page whose answer is on its way while the user goes on. */
  const loadLate = async (path: string, getPage: typeof getEntries, meanwhile: () => void, ...more: (typeof getEntries)[]) => {
    const headers = { Authorization: service.signIn('130').token };
    const body: unknown = await (await fetch(`${service.url}${path}?limit=12`, { headers })).json();
    service.interfere({ method: 'GET', path }, { body, delay: 500, times: 1 + more.length });
    const late = [getPage, ...more].map(load);
    meanwhile();
    await Promise.all(late);
  };
  const write = (content: string) => client.dispatch(commentUi.add({ parentId: id, grandParentId: FORUM, content }));
  const state = () => ({ mine: shown(id).mine, reactions: shown(id).total, comments: hasCommentSelectors.getTotal(client.getState(), id) });

  await load(getEntries);
  const { reactions = 0, comments = 0 } = state();
  await loadLate(`/${FORUM}/entries`, getEntries, () => {
    react(id, 2);
    write('Một');
  });
  expect(state()).toEqual({ mine: 2, reactions: reactions + 1, comments: comments + 1 });

  await loadLate(`/${id}/comments`, getComments, () => write('Hai'));
  expect(state().comments).toBe(comments + 2);
  const texts = hasCommentSelectors.getItemIds(client.getState(), id).toArray().map((comment) => commentSelectors.getField(client.getState(), comment, 'content'));
  expect(texts.slice(0, 2)).toEqual(['Hai', 'Một']);

  const newest = hasCommentSelectors.getItemIds(client.getState(), id).first()!;
  const getAround = (done: () => void) =>
    commentUiAction.getListComment(id, 'MID', done, id, { limit: 12, 'comment-id': newest }, { forceGet: true });
  await loadLate(`/${id}/comments`, getComments, () => client.dispatch(commentUiAction.remove(id, newest)), getAround);
  expect([state().comments, hasCommentSelectors.getItemIds(client.getState(), id).has(newest)]).toEqual([comments + 1, false]);

  const getReactions = (done: () => void) => {
    const intent = client.feed.getFirstReaction(id);
    return { ...intent, condition: { ...intent.condition, fetchIsFinished: done } };
  };
  await loadLate(`/${id}/reactions`, getReactions, () => react(id, 3));
  expect(state()).toMatchObject({ mine: 3, reactions: reactions + 1 });
});

it('takes a change back as soon as the server refuses it, but not when it gets lost on the way', async () => {
  const id = '700004002';
  const before = await read(id);
  service.interfere({ method: 'POST', path: `/${id}/reactions` }, { status: 500, times: 1 });
  react(id, 7);
  expect(shown(id).mine).toBe(7);
  await expect.poll(() => shown(id)).toEqual(before);

  const tries = sent(id).length;
  service.interfere({ method: 'POST', path: `/${id}/reactions` }, { lost: 'request', times: 1 });
  react(id, 7);
  await expect.poll(() => sent(id).length, { timeout: 8000 }).toBe(tries + 2);
  expect((await read(id)).mine).toBe(7);
}, 15_000);

it('reacts to home news in the name of the company that publishes them', async () => {
  const id = 'news';
  react(id, 1, { 'Company-Id': '77' });
  expect(shown(id)).toEqual({ mine: 1, kinds: { 1: 1 }, total: 1 });
  await expect.poll(() => sent(id)).toHaveLength(1);
  react(id, 0, { 'Company-Id': '77' });
  await expect.poll(() => sent(id).map(({ method, headers }) => [method, headers['company-id']])).toEqual([['POST', '77'], ['DELETE', '77']]);
});

async function ask(personId: string, method: string, path: string, body: object) {
  const headers = { Authorization: service.signIn(personId).token, 'Content-Type': 'application/json' };
  return (await fetch(service.url + path, { method, headers, body: JSON.stringify(body) })).text();
}

it('tells how many have reacted to a message where only some of them are known, and keeps the list that is open', async () => {
  const group = 'gid.00000000-0000-4000-8000-000000000030';
  const people = Array.from({ length: 30 }, (_, index) => String(5001 + index));
  const threadUserIds = { [group]: { itemIds: ['130', ...people] } };
  await ask('102', 'POST', '/102/threads', { threads: { [group]: { data: { name: 'Cả xã' } } }, threadUserIds });
  const data = { offlineId: 'news', type: 'text', content: 'Mai nghỉ học' };
  const [{ id }] = JSON.parse(await ask('102', 'POST', `/${group}/messages`, { messages: { news: { data } } }));
  const reactAs = (personId: string, type: number) => ask(personId, 'POST', `/${id}/reactions`, buildReactionBody(personId, id, type));
  for (const personId of people) await reactAs(personId, 1);
  await expect.poll(() => shown(id)).toEqual({ mine: 0, kinds: { 1: 30 }, total: 30 });

  // Those who were the last to react.
  const listed = (type: number) => client.feed.reactionCodeSelector.getUserIds(client.getState(), id, type).size;
  for (const type of [0, 1]) client.dispatch(client.feed.getOldReactionByType(id, String(type), true));
  await expect.poll(() => [listed(0), listed(1)]).toEqual([15, 15]);
  for (const personId of ['5001', '5030']) await reactAs(personId, 2);
  await ask('5002', 'DELETE', `/${id}/reactions/`, {});
  await expect.poll(() => shown(id), { timeout: 4000 }).toEqual({ mine: 0, kinds: { 1: 27, 2: 2 }, total: 29 });
  expect(listed(1)).toBe(14);
});

it('keeps all who are listed below an entry of the user when somebody else reacts', async () => {
  const [{ id }] = JSON.parse(await ask('130', 'POST', '/700004/entries', { Entry: { 'e-1': { data: { content: 'Ai có thang?' } } } }));
  const reactAs = (personId: string) => ask(personId, 'POST', `/${id}/reactions`, buildReactionBody(personId, id, 2));
  const { reactionCodeSelector, reactionAllSelector, getOldReactionByType } = client.feed;
  const counted = () => {
    const state = client.getState();
    return [reactionCodeSelector.getUserIds(state, id, 0).size, reactionAllSelector.getTotal(state, id)];
  };
  for (let personId = 1000; personId < 1040; personId++) await reactAs(String(personId));
  await expect.poll(() => counted()[1]).toBe(40);
  client.dispatch(getOldReactionByType(id, '0', true));
  await expect.poll(() => counted()[0]).toBeLessThan(40);
  while (counted()[0]! < 40) {
    const before = counted()[0];
    client.dispatch(getOldReactionByType(id, '0'));
    await expect.poll(() => counted()[0]).not.toBe(before);
  }
  await reactAs('1040');
  await expect.poll(counted).toEqual([41, 41]);
});
