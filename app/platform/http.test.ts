import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { sendRequest } from './http';

const PATIENCE = 1000;

/** Larger than what waits in the sockets' own buffers. */
function withFile() {
  const data = new FormData();
  data.append('file', new Blob([new Uint8Array(32_000_000)]));
  return data;
}

it.each<[string, RequestListener, (() => FormData) | undefined, string]>([
  ['gets no answer', () => {}, undefined, 'Timeout'],
  ['gets half an answer', (_, response) => void response.write('half'), undefined, 'Timeout'],
  ['has a file that nobody takes', () => {}, withFile, 'Timeout'],
  ['gets an answer that takes its time', async (_, response) => {
    for (const part of ['so ', 'far ', 'so ', 'good']) {
      response.write(part);
      await pause(PATIENCE / 3);
    }
    response.end();
  }, undefined, 'so far so good'],
  ['has a file that takes its time', async (request, response) => {
    let taken = 0;
    for await (const part of request) {
      const before = taken;
      taken += part.length;
      if (Math.floor(before / 1e6) < Math.floor(taken / 1e6)) await pause(30);
    }
    response.end('stored');
  }, withFile, 'stored'],
])('gives up only in silence a request that %s', async (_, answer, data, outcome) => {
  const server = createServer(answer).listen(0);
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  const ended = sendRequest({ method: 'POST', url, data: data?.(), patience: PATIENCE });
  expect(await ended.then(({ body }) => body, ({ message }) => message)).toBe(outcome);
  server.closeAllConnections();
  server.close();
});
