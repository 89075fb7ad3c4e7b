import { Map } from 'immutable';
import { runSaga, stdChannel } from 'redux-saga';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../../local-service';
import type { StoreAction } from '../../base/types';

let service: LocalService;
let run: (saga: () => Generator, state: object) => { tell: (action: unknown) => void; told: StoreAction<any>[] };

beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
  const { convert } = await import('../../base/persistent');
  const { storage } = await import('../../base/storage');
  await storage.set('token', service.signIn('101').token);
  run = (saga, state) => {
    const channel = stdChannel();
    const told: StoreAction<any>[] = [];
    const persistent = Map(convert(state) as Map<string, unknown>);
    const dispatch = (action: any) => {
      told.push(action);
      channel.put(action);
    };
    runSaga({ channel, dispatch, getState: () => persistent }, saga as () => Generator<any>);
    return { tell: dispatch, told };
  };
});
afterAll(() => service.stop());

const me = { meId: { id: '101' }, current: { companyId: '5' } };
const plain = (value: unknown) => JSON.parse(JSON.stringify(value));

it('loads the profile settings of who is signed in, and saves one of them', async () => {
  const { configProfileSaga } = await import('./configProfile');
  const { configProfileApi, configProfileUi } = await import('../../session/actions');
  const sent = () => service.requests.filter(({ path }) => path === '/config_users');

  run(configProfileSaga, { meId: { id: '-1' } }).tell(configProfileUi.get());
  const { tell, told } = run(configProfileSaga, { ...me, configProfile: { mdq_mail_timeSend: { active: true, time: 2 } } });
  tell(configProfileUi.put(undefined, 'mdq_mail_timeSend', true));
  await expect.poll(sent).toMatchObject([
    { method: 'PUT', query: { type: 'configProfile' }, body: { configProfile: { mdq_mail_timeSend: { active: true, time: 2 } } } },
  ]);
  // The network was away when the program started.
  tell(configProfileApi.get.failure(configProfileUi.get(), new Error('503')));
  tell({ type: 'MQTT_CONNECTED' });
  await expect.poll(() => told.map(({ type }) => type)).toContain('GLOBAL_UI_UPDATE_CONFIG_PROFILE');
});

it('moves people with their positions, but not to where they are already', async () => {
  const { SearchDepartmentSaga } = await import('./departments');
  const { department } = await import('../actions');
  const place = { data: { positionId: '7', jobTitleId: '8' } };
  const { tell, told } = run(SearchDepartmentSaga, { ...me, HasUser: { a: { itemIds: ['1'], items: { 1: place } }, b: { itemIds: ['1'] } } });
  tell(department.moveDept(['1'], 'a', ['b', 'c']));
  expect(told.slice(1).map(({ type, condition }) => [type, condition.parentId])).toEqual([['EDGE_DELETE_UI', 'a'], ['EDGE_PUT_LIST_UI', 'c']]);
  expect(plain(told[2]!.payload).HasUser.c.items[1].data).toEqual({ userId: '1', positionId: '7', jobTitleId: '8' });
});

it.each([
  ['within its parent', 'top', 0, { top: ['b', 'a', 'c'] }],
  ['past the end', 'top', 9, { top: ['a', 'c', 'b'] }],
  ['to a parent without children', 'a', 0, { top: ['a', 'c'], a: ['b'] }],
])('moves a department %s', async (_, parent, order, expected) => {
  const { DepartmentSaga } = await import('./departments');
  const { departmentUi } = await import('../actions');
  const { tell, told } = run(DepartmentSaga, { ...me, DepartmentChild: { '101_5': { top: { itemIds: ['a', 'b', 'c'] } } } });
  tell(departmentUi.move('b', parent, order, 'top'));
  const { parentId, hasDepartmentChild } = told.at(-1)!.payload;
  expect(parentId).toBe('101_5');
  expect(plain(hasDepartmentChild)).toEqual(Object.fromEntries(Object.entries(expected).map(([id, itemIds]) => [id, { itemIds }])));
});
