import { fork } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { startLocalService, type LocalService } from '../local-service';
import { beClient, DURATION, GROUP, isOurs, MESSAGES, PHOTO_EVERY, textOf, type Order, type Report } from './outageClient';

/** Two people write to each other, alone and in a group, over a network that loses requests, while the broker stops. */
const OUTAGE = 8_000;
const LOST = 0.2;
/** The second time the service fails too, and there are photos. */
const REFUSED = 0.2;
const UNRECEIPTED = 0.1;
/** Each time the service fails, a conversation pauses for some seconds. */
const PATIENCE = 600_000;

if (process.argv.length > 2) await beClient(process.argv.slice(2));
else {
  const areGood = [await run(false), await run(true)];
  process.exit(areGood.every(Boolean) ? 0 : 1);
}

/** Half of the lost ones before the service takes them, half with the answer. */
function loseRequests({ interfere }: LocalService) {
  return [interfere({}, { lost: 'request', share: LOST / 2 }), interfere({}, { lost: 'answer', share: LOST / 2 / (1 - LOST / 2) })];
}

function refuseRequests({ interfere }: LocalService) {
  return [
    interfere({ path: /^\/dir\/(?!assign)/ }, { delay: 2 * PATIENCE, times: 1 }),
    interfere({}, { status: 500, share: REFUSED / 2 }),
    interfere({}, { status: 503, share: REFUSED / 2 / (1 - REFUSED / 2) }),
    interfere({ method: 'POST', path: /\/messages$/ }, { body: {}, share: UNRECEIPTED }),
  ];
}

async function run(isFailing: boolean): Promise<boolean> {
  const service = await startLocalService({ port: 0, messages: 100 });
  const read = async (path: string) => {
    const answer = await fetch(service.url + path, { headers: { Authorization: service.signIn('101').token } });
    return answer.json();
  };
  const members: string[] = (await read(`/${GROUP}`)).threadUserIds[GROUP].itemIds;
  const pair = ['101', members.find((id) => id !== '101')!];
  const clients = [pair, pair.toReversed()].map(([id = '', partner = '']) =>
    fork(fileURLToPath(import.meta.url), [id, partner, service.main, service.outside, service.signIn(id).token, isFailing ? 'photos' : '']),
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

  const troubles = [...(isFailing ? refuseRequests(service) : []), ...loseRequests(service)];
  const start = Date.now();
  const writing = ask('write');
  await pause((DURATION - OUTAGE) / 2);
  await service.broker.stop();
  await pause(OUTAGE);
  await service.broker.start();
  const reconnected = await until(areConnected);
  let reports = await writing;
  const isSettled = async () => (reports = await ask('report')).every(({ waiting }) => waiting === 0);
  await until(isSettled);
  const sent = Date.now() - start;
  const unsettled = reports.reduce((sum, { waiting }) => sum + waiting, 0);
  const marked = reports.flatMap(({ failed }) => failed);
  if (isFailing) {
    troubles.forEach((undo) => undo());
    await ask('resend');
    await until(isSettled);
  }
  await until(async () => (reports = await ask('scrollUp')).every(({ shown }) => shown.flat().length >= 2 * MESSAGES));
  troubles.forEach((undo) => undo());

  const stored = await Promise.all([`cid.${pair[1]}`, GROUP].map(async (threadId) => {
    const { messages, threadMessageIds } = await read(`/${threadId}/messages?limit=${3 * MESSAGES}`);
    const texts = (threadMessageIds[threadId].itemIds as string[]).map((id) => textOf(messages[id].data));
    return texts.reverse().filter(isOurs);
  }));
  clients.forEach((client) => client.kill());
  await service.stop();

  const all = stored.flat();
  const isPhoto = (text: string) => isFailing && Number(text.split(' ')[1]) % PHOTO_EVERY < 2;
  const inOrder = stored.map((texts) => texts.filter((text) => !isPhoto(text) && !marked.includes(text)));
  const results = {
    ...(isFailing
      ? { 'messages neither sent nor marked': { value: unsettled, aim: 0 }, 'messages marked': { value: marked.length, aim: undefined } }
      : { 'messages given up': { value: marked.length, aim: 0 } }),
    'messages lost': { value: pair.length * MESSAGES - new Set(all).size, aim: 0 },
    'messages doubled': { value: all.length - new Set(all).size, aim: 0 },
    'conversations out of order': { value: inOrder.filter((texts) => !pair.every((id) => isInOrder(texts, id))).length, aim: 0 },
    'clients that show them otherwise': { value: reports.filter(({ shown }) => String(shown) !== String(stored)).length, aim: 0 },
    'ms until connected again': { value: reconnected, aim: 8000 },
    'ms until all is sent': { value: sent, aim: undefined },
  };
  const troublesMet = `${LOST * 100} % of the requests lost, the broker away for ${OUTAGE / 1000} s`;
  const more = `, photos among them, ${REFUSED * 100} % refused, ${UNRECEIPTED * 100} % without a receipt, an upload without any answer`;
  console.log(`\n${MESSAGES} messages each way in ${DURATION / 1000} s, ${troublesMet}${isFailing ? more : ''}`);
  console.table(results);
  return Object.values(results).every(({ value, aim = Infinity }) => value <= aim);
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
