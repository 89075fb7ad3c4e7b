import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import { startClient, type Client } from '../../feed/testing/client';
import type { Place } from '../types';

let service: LocalService;
let client: Client;
beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  client = await startClient(service, '100');
});
afterAll(async () => {
  await client.stop();
  await service.stop();
});

const lamp = { latitude: 10.5, longitude: 106.25 };

async function find() {
  const { placeAction } = await import('../actions');
  return new Promise<Place>((resolve) => client.dispatch(placeAction.find(lamp, resolve)));
}

it('names a place by its address, or else by its coordinates', async () => {
  const answers = [
    { body: { status: 'OK', results: [{ formatted_address: '12 Lê Lợi' }] } },
    { body: { status: 'REQUEST_DENIED', results: [{ formatted_address: '12 Lê Lợi' }] } },
    { body: { status: 'OK', results: [] } },
    { status: 502, body: 'Bad gateway' },
  ];
  const addresses = [];
  for (const answer of answers) {
    service.interfere({ path: '/maps/api/geocode/json' }, { ...answer, times: 1 });
    addresses.push((await find()).address);
  }
  expect(addresses).toEqual(['12 Lê Lợi', '10.5, 106.25', '10.5, 106.25', '10.5, 106.25']);
});

it('tells the geocoder nothing of the user', async () => {
  expect(await find()).toMatchObject(lamp);
  const request = service.requests.findLast(({ path }) => path === '/maps/api/geocode/json');
  expect(request?.query).toMatchObject({ latlng: '10.5,106.25', language: 'en' });
  expect(request?.headers.authorization).toBeUndefined();
});
