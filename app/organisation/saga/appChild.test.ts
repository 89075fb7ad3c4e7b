import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import { me, setCompanyId } from '../../session/actions';
import { startClient, type Client } from '../../store/testClient';

let service: LocalService;
let client: Client;
// Its requests go where the settings point at the time that it is loaded.
let appUiAction: typeof import('../actions').appUiAction;
beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  client = await startClient(service);
  ({ appUiAction } = await import('../actions'));
  await client.secret.setItem('token', service.signIn('101').token);
  client.dispatch(me.addId({ id: '101' }));
  client.dispatch(setCompanyId('500000000001'));
}, 30_000);
afterAll(async () => {
  client.stop();
  await service.stop();
});

it.each([
  ['the user', '101', false, ['1', '2']],
  ['the company', '500000000001', true, ['3']],
  ['the user, who has none any more,', '101', false, undefined],
])('files the apps of %s and asks for them', async (_owner, owner, isCompany, itemIds) => {
  const path = '/101/applicationChilds';
  service.interfere({ path }, { status: itemIds ? 200 : 204, body: itemIds && { AppChild: { '-1': { itemIds } } }, times: 1 });
  service.requests.length = 0;
  client.dispatch(appUiAction.getAppChild('101', { isCompany, forceGet: true }));
  await vi.waitFor(() => expect(service.requests.map((request) => request.path)).toContain(`/${owner}/apps`));
  const top = client.store.getState().getIn(['AppChild', owner, '-1', 'itemIds']) as Iterable<string> | undefined;
  expect([...(top ?? [])]).toEqual(itemIds ?? []);
});

it('leaves the apps of whoever was signed in before', async () => {
  service.interfere({ path: '/101/applicationChilds' }, { body: { AppChild: { '-1': { itemIds: ['7'] } } }, delay: 300, times: 1 });
  const answered = new Promise((resolve) => client.dispatch(appUiAction.getAppChild('101', { forceGet: true, fetchIsFinished: resolve })));
  await vi.waitFor(() => expect(service.requests.at(-1)?.path).toBe('/101/applicationChilds'));
  client.dispatch(me.addId({ id: '102' }));
  await answered;
  await new Promise((merged) => setTimeout(merged));
  expect(client.store.getState().getIn(['AppChild', '102'])).toBeUndefined();
});
