import { fork } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { startLocalService } from '../local-service';
import { beClient, DURATION, GROUP, MESSAGES, type Order, type Report } from './outageClient';

/** Two people write to each other, alone and in a group, over a network that loses requests, while the broker stops. */
const OUTAGE = 8_000;
const LOST = 0.2;
const PATIENCE = 120_000;

if (process.argv.length > 2) await beClient(process.argv.slice(2));
else await lead();

async function lead() {
  const service = await startLocalService({ port: 0, messages: 100 });
  const read = async (path: string) => {
    const answer = await fetch(service.url + path, { headers: { Authorization: service.signIn('101').token } });
    return answer.json();
  };
  const members: string[] = (await read(`/${GROUP}`)).threadUserIds[GROUP].itemIds;
  const pair = ['101', members.find((id) => id !== '101')!];
  const clients = [pair, pair.toReversed()].map(([id = '', partner = '']) =>
    fork(fileURLToPath(import.meta.url), [id, partner, service.main, service.outside, service.signIn(id).token]),
  );
  const ask = (order: Order) =>
    Promise.all(clients.map(async (client) => {
      client.send(order);
      const [report] = await once(client, 'message');
      return report as Report;
    }));
  const areConnected = () => service.broker.connected().length === clients.length;
  await until(areConnected);
  await pause(2000);

  // Half of them before the service takes them, half with the answer.
  const losses = [
    service.interfere({}, { lost: 'request', share: LOST / 2 }),
    service.interfere({}, { lost: 'answer', share: LOST / 2 / (1 - LOST / 2) }),
  ];
  const start = Date.now();
  const writing = ask('write');
  await pause((DURATION - OUTAGE) / 2);
  await service.broker.stop();
  await pause(OUTAGE);
  await service.broker.start();
  const reconnected = await until(areConnected);
  let reports = await writing;
  await until(async () => (reports = await ask('report')).every(({ waiting }) => waiting === 0));
  const sent = Date.now() - start;
  await until(async () => (reports = await ask('scrollUp')).every(({ shown }) => shown.flat().length >= 2 * MESSAGES));
  losses.forEach((undo) => undo());

  const stored = await Promise.all([`cid.${pair[1]}`, GROUP].map(async (threadId) => {
    const { messages, threadMessageIds } = await read(`/${threadId}/messages?limit=${3 * MESSAGES}`);
    const texts = (threadMessageIds[threadId].itemIds as string[]).map((id) => String(messages[id].data.content));
    return texts.reverse().filter((text) => text.startsWith('#'));
  }));
  clients.forEach((client) => client.kill());

  const all = stored.flat();
  const results = {
    'messages given up': { value: reports.reduce((sum, { failed }) => sum + failed, 0), aim: 0 },
    'messages lost': { value: pair.length * MESSAGES - new Set(all).size, aim: 0 },
    'messages doubled': { value: all.length - new Set(all).size, aim: 0 },
    'conversations out of order': { value: stored.filter((texts) => !pair.every((id) => isInOrder(texts, id))).length, aim: 0 },
    'clients that show them otherwise': { value: reports.filter(({ shown }) => String(shown) !== String(stored)).length, aim: 0 },
    'ms until connected again': { value: reconnected, aim: 8000 },
    'ms until all is sent': { value: sent, aim: undefined },
  };
  console.log(`\n${MESSAGES} messages each way in ${DURATION / 1000} s, ${LOST * 100} % of the requests lost, the broker away for ${OUTAGE / 1000} s`);
  console.table(results);
  process.exit(Object.values(results).some(({ value, aim = Infinity }) => value > aim) ? 1 : 0);
}

/** How long it took; endless when it never came true. */
async function until(isTrue: () => boolean | Promise<boolean>): Promise<number> {
  const start = Date.now();
  while (!(await isTrue())) {
    if (Date.now() - start > PATIENCE) return Infinity;
    await pause(100);
  }
  return Date.now() - start;
}

function isInOrder(texts: string[], personId: string): boolean {
  const counts = texts.filter((text) => text.startsWith(`#${personId} `)).map((text) => Number(text.split(' ')[1]));
  return counts.every((count, index) => index === 0 || count > counts[index - 1]!);
}
