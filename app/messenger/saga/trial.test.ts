import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import { isTemporaryId } from '../../base/edgeState';
import { startClient } from '../testing/client';

let service: LocalService;
beforeAll(async () => void (service = await startLocalService({ port: 0, threads: 6, messages: 40 })));
afterAll(() => service.stop());

const COUNT = 200;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
/** On a busy machine so many messages take their time. */
const inTime = { timeout: 120_000 };

it('brings every message across once and in one order, with a failing service and a broker that stops', async () => {
  const people = [
    { client: await startClient(service, '101'), threadId: 'cid.102', other: '102' },
    { client: await startClient(service, '102'), threadId: 'cid.101', other: '101' },
  ];
  const connected = () => expect.poll(() => service.broker.connected(), inTime).toHaveLength(2);
  await connected();
  for (const { client, threadId } of people) client.open(threadId);

  const posts = { method: 'POST', path: /\/messages$/ };
  // Each of these holds up its conversation for some seconds.
  service.interfere(posts, { status: 503, every: 50, times: 2 });
  const undo = service.interfere(posts, { lost: 'answer', every: 5 });
  for (let count = 0; count < COUNT; count++) {
    for (const { client, threadId } of people) client.send(threadId, `${client.meId}/${count}`);
    if (count === COUNT * 0.3) await service.broker.stop();
    if (count === COUNT * 0.7) await service.broker.start();
    await pause(5);
  }

  const unsent = () =>
    people.flatMap(({ client, threadId }) => {
      const ids = client.selectors.threadMessageIdsSelector.getItemIds(client.getState(), threadId).filter(isTemporaryId);
      return [...ids].map((id) => ({
        hasFailed: client.selectors.messagesSelector.get(client.getState(), id)?.get('fetchStatus') === false,
        resend: () => client.dispatch(client.actions.messageUI.resendMessage(threadId, id)),
      }));
    });
  await expect.poll(() => unsent().filter(({ hasFailed }) => !hasFailed), inTime).toEqual([]);
  undo();
  for (const message of unsent()) message.resend();
  await connected();

  const sent = () =>
    people.map(({ client, threadId }) => client.shownTexts(threadId).filter((text) => /^10[12]\/\d+$/.test(text)));
  await expect.poll(() => sent().map((texts) => new Set(texts).size), inTime).toEqual([2 * COUNT, 2 * COUNT]);
  const [ones, others] = sent();
  expect(ones).toHaveLength(2 * COUNT);
  expect(others).toEqual(ones);

  for (const { client, threadId, other } of people) {
    const state = () => client.getState();
    await expect.poll(() => [...client.selectors.getUserBySeenStatus(state(), threadId)], inTime).toEqual([other]);
    expect(client.selectors.userThreadIdsSelector.getUnRead(state(), client.meId, threadId)).toBe(0);
    client.leave();
    expect(client.shownTexts(threadId)).toHaveLength(1);
    client.open(threadId);
    await client.loadOlder(threadId, 2 * COUNT);
  }
  expect(sent()).toEqual([ones, ones]);
  for (const { client } of people) await client.stop();
}, 400_000);
