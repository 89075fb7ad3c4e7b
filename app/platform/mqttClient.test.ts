import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Aedes } from 'aedes';
import { afterEach, expect, test, vi } from 'vitest';
import { createWebSocketStream, WebSocketServer } from 'ws';
import { createMqttClient, type MqttClient } from './mqttClient';

let client: MqttClient;
let broker: Awaited<ReturnType<typeof startBroker>>;

afterEach(async () => {
  client.remove();
  await broker.stop();
});

async function startBroker(port = 0) {
  const aedes = await Aedes.createBroker({
    authenticate: (_client, user, password, done) => done(null, user === '7' && String(password) === 'token'),
  });
  const server: Server = createServer();
  const sockets = new WebSocketServer({ server });
  sockets.on('connection', (socket, request) => aedes.handle(createWebSocketStream(socket), request));
  await new Promise<void>((resolve) => server.listen(port, '127.0.0.1', resolve));
  return {
    aedes,
    port: (server.address() as AddressInfo).port,
    fallSilent: () => sockets.clients.forEach((socket) => socket.pause()),
    stop: () => new Promise<void>((resolve) => aedes.close(() => {
      server.close(() => resolve());
      server.closeAllConnections();
    })),
  };
}

async function start(pass = () => Promise.resolve('token')) {
  client = await createMqttClient({ uri: `ws://127.0.0.1:${broker.port}`, clientId: '7_abcde', auth: true, user: '7', pass });
  const events: unknown[] = [];
  client.on('connect', (event) => events.push(event));
  client.on('message', ({ data, topic }) => events.push({ data, topic }));
  client.on('error', () => events.push('error'));
  client.on('closed', () => events.push('closed'));
  return events;
}

/** Attempts come at growing distances, and a busy machine takes its time. */
const soon = (check: () => void) => vi.waitFor(check, 10_000);

test('a lost connection is told once and made again, a wanted end is not', async () => {
  broker = await startBroker();
  const events = await start();
  client.connect();
  await soon(() => expect(events).toEqual([{ reconnect: false }]));

  const { port } = broker;
  await broker.stop();
  await soon(() => expect(events).toEqual([{ reconnect: false }, 'error', 'closed']));
  // Long enough for an attempt to fail: nobody hears of it.
  await new Promise((resolve) => setTimeout(resolve, 1_200));
  broker = await startBroker(port);
  await soon(() => expect(events.slice(3)).toEqual([{ reconnect: true }]));

  const packet = { cmd: 'publish', topic: 'others/notify', payload: 'chào', qos: 0, dup: false, retain: false } as const;
  // The client never subscribes, the broker sends to it by its id.
  (broker.aedes as unknown as { clients: Record<string, { publish(p: typeof packet, done: () => void): void }> })
    .clients['7_abcde']!.publish(packet, () => undefined);
  await soon(() => expect(events[4]).toEqual({ data: 'chào', topic: 'others/notify' }));

  client.disconnect();
  await new Promise((resolve) => setTimeout(resolve, 1_200));
  expect(events.slice(5)).toEqual(['closed']);
  expect(broker.aedes.connectedClients).toBe(0);

  client.connect(true);
  await soon(() => expect(events[6]).toEqual({ reconnect: true }));
});

test('a connection that dies silently is noticed within half a minute', async () => {
  broker = await startBroker();
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  const events = await start();
  client.connect();
  await soon(() => expect(events).toHaveLength(1));
  broker.fallSilent();
  vi.advanceTimersByTime(31_000);
  vi.useRealTimers();
  await soon(() => expect(events.slice(1)).toEqual(['error', 'closed']));
});

test('a refused token is an error that does not tell it', async () => {
  broker = await startBroker();
  const events = await start(() => Promise.resolve('stolen'));
  const errors: Error[] = [];
  client.on('error', (error) => errors.push(error));
  client.connect();
  await soon(() => expect(events).toEqual(['error', 'closed']));
  expect(errors[0]?.message).toMatch(/not authorized/i);
  expect(JSON.stringify(errors[0], Object.getOwnPropertyNames(errors[0]))).not.toContain('stolen');
});

test('a token that could not be read is read again', async () => {
  broker = await startBroker();
  const events = await start(vi.fn(() => Promise.resolve('token')).mockRejectedValueOnce(new Error('store')));
  client.connect();
  await soon(() => expect(events).toEqual(['error', 'closed', { reconnect: false }]));
});
