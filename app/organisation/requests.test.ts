import { Map } from 'immutable';
import { applyMiddleware, legacy_createStore as createStore, type UnknownAction } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../local-service';

let service: LocalService;
let dispatch: (action: UnknownAction) => void;
let actions: typeof import('./actions') & typeof import('../feed/actions');

beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
  actions = { ...(await import('./actions')), ...(await import('../feed/actions')) };
  const { storage } = await import('../base/storage');
  await storage.set('token', service.signIn('101').token);
  const { BaseSaga } = await import('../base/sagas');
  const sagas = createSagaMiddleware();
  dispatch = createStore((state = Map()) => state, applyMiddleware(sagas)).dispatch;
  sagas.run(BaseSaga);
});
afterAll(() => service.stop());

const FIRST = 'maxscore=0&minscore=0';
const cases: [address: string, intent: () => UnknownAction, header?: object][] = [
  [`GET /101/companies?${FIRST}`, () => actions.userCompanyUiAction.getList('101')],
  [`GET /5/users?limit=12&${FIRST}`, () => actions.companyUserUiAction.getList('5', undefined, undefined, undefined, { limit: 12 })],
  [`GET /5/searchs?type=user&content=an&${FIRST}`, () => actions.companyUserUiAction.getListSearch('5', undefined, undefined, '5', { type: 'user', content: 'an' })],
  ['DELETE /5/restore/7', () => actions.companyUserUiAction.unlockUser('5', '7')],
  [`GET /101/groups?type=&${FIRST}`, () => actions.groupUiAction.getList('101', '5')],
  [`GET /5/groups_public?type=&${FIRST}`, () => actions.groupUiAction.getListPublic('101', '5')],
  ['GET /9/groupdetail?id=9', () => actions.groupUiAction.getDetail('9', '101', '5')],
  ['PUT /group/9', () => actions.groupUiAction.update('9', {}, ''), { 'app-id': '' }],
  ['GET /101/unread/groups?groupIds=7%2C9', () => actions.groupUiAction.refreshUnread('101', '5', ['7', '9'])],
  ['POST /group/9/follow', () => actions.groupUiAction.follow('9', '101')],
  [`GET /9/members?type=user&role=member&limit=20&${FIRST}`, () => actions.groupUserUiAction.getList('9', 'member', undefined, undefined, { limit: 20 })],
  [`GET /101/applicationChilds?${FIRST}`, () => actions.appUiAction.getAppChild('101'), { 'object-id': '101' }],
  [`GET /101/apps?type=app&${FIRST}`, () => actions.appUiAction.getList('101'), { 'object-id': '101' }],
  [`GET /101/department?${FIRST}`, () => actions.userDeparmentUi.get('101')],
  ['PUT /8/order', () => actions.companyDepartmentUiAction.updateOrder('8', {}, '101', '5'), { 'object-id': '5' }],
  ['PUT /8/user', () => actions.departmentUserUiAction.putList('8', actions.departmentUserRolePayload('101', '8', '1', '2'))],
  [`GET /9/entries?limit=5&${FIRST}`, () => actions.entryUiAction.getList('9')],
  [`GET /101/mypage?limit=5&${FIRST}`, () => actions.entryUiAction.getTimeline('101'), { 'user-id': '101', 'app-id': 1 }],
  ['GET /mypage/4', () => actions.entryUiAction.getEntry('4', { otype: 8 }), { 'app-id': 1 }],
  ['GET /entries/4/detail', () => actions.entryUiAction.getDetail('4')],
  ['DELETE /entries/4/follow', () => actions.entryUiAction.unFollow('101', '4')],
  [`GET /101/feeds?companyId=5&${FIRST}`, () => actions.feedUiAction.getList('101', undefined, undefined, '101_5', { companyId: '5' })],
];

it.each(cases)('asks %s', async (address, intent, header) => {
  const from = service.requests.length;
  dispatch(intent());
  await expect.poll(() => service.requests[from]).toBeDefined();
  const { method, path, query, headers } = service.requests[from]!;
  const search = new URLSearchParams(query).toString();
  expect(`${method} ${path}${search && `?${search}`}`).toBe(address);
  if (header) expect(JSON.parse(headers['x-header']!)).toEqual(header);
});

it('refuses to ask without what the request needs', () => {
  expect(() => actions.userCompanyUiAction.getList('')).toThrow('companyUi::get::authorId bắt buộc truyền.');
  expect(() => actions.groupUiAction.getList('101', 'all')).toThrow('groupUiAction::getList::companyId bắt buộc truyền.');
  expect(() => actions.entryUiAction.follow('', '4')).toThrow('parentId: is required!!');
});
