import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../local-service';

let service: LocalService;
let calls: typeof import('./api').authRestCalls;
beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
  ({ authRestCalls: calls } = await import('./api'));
});
afterAll(() => service.stop());

it('takes an answer that names no token or no user for a failed sign-in', async () => {
  const user = { data: { id: '1' } };
  const answers = [{ accessToken: { data: { token: 't' } }, userInfo: user }, { accessToken: {}, userInfo: user }, { accessToken: { token: 't' } }, undefined];
  const outcomes = [];
  for (const body of answers) {
    service.interfere({ path: '/user/login' }, { status: body ? 200 : 204, body, times: 1 });
    outcomes.push(Boolean((await calls.postLogin('a', 'b')).response));
  }
  expect(outcomes).toEqual([true, false, false, false]);
});
