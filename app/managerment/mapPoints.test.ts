import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startLocalService, type LocalService } from '../../local-service';
import type { PersistentMap, RootState } from '../base/types';
import { mapGroupId } from '../settings/deployments/town';
import { startClient, type Client } from '../store/testClient';

let service: LocalService;
let client: Client;
let actions: typeof import('./actions');
beforeAll(async () => {
  service = await startLocalService({ port: 0 });
  client = await startClient(service);
  actions = await import('./actions');
});
afterAll(async () => {
  client.stop();
  await service.stop();
});

const keysOf = (path: string[]) => (state: RootState) => [...((state.getIn(path) as PersistentMap | undefined)?.keys() ?? [])];
const idsOf = (path: string[]) => (state: RootState) => [...((state.getIn([...path, 'itemIds']) as Iterable<string> | undefined) ?? [])];
const point = (Latitude: number, name: string) => ({ Latitude, longitude: 106, name, subtype: 'Nhà thuốc' });
const answer = (path: string, body: unknown) => service.interfere({ path }, { body, times: 1 });
const MAP = ['HasEntry', mapGroupId];

test('points are added to the map, or take its place, and are entries of its group', async () => {
  const { mapPointUi } = actions;
  answer('/webapi/gis/GetPoints', [point(10, 'An'), null, point(11, 'Bình'), point(10, 'An Khang')]);
  client.dispatch(mapPointUi.getMapPointFilter('Nhà thuốc;Phòng khám & xét nghiệm', '12,105', '9,107'));
  await vi.waitFor(() => expect(client.select(idsOf(['HasTipPoint', '-1']))).toEqual(['10_106', '11_106']));
  expect(service.requests.find(({ path }) => path.endsWith('/GetPoints'))?.query.type).toBe('Nhà thuốc;Phòng khám & xét nghiệm');
  expect(client.select((state) => state.getIn(['Entry', '10_106', 'data', 'title']))).toBe('An Khang');

  answer('/webapi/gis/GetPoints', [point(12, 'Chi'), point(11, 'Bình')]);
  client.dispatch(mapPointUi.getMapTipPoint('Nhà thuốc', '13,105', '9,107'));
  await vi.waitFor(() => expect(client.select(idsOf(MAP))).toEqual(['12_106', '11_106', '10_106']));

  answer('/webapi/gis/GetPoints', { error: 'busy' });
  client.dispatch(mapPointUi.getMapPointFilter('', '', ''));
  answer('/webapi/gis/GetSearch', [point(14, 'Dung')]);
  client.dispatch(mapPointUi.getPointSearch('Nhà thuốc', '14,106', ''));
  await vi.waitFor(() => expect(client.select(keysOf(['TipPoint']))).toContain('14_106'));
  expect(client.select(keysOf(['TipPoint']))).toHaveLength(4);

  answer('/webapi/gis/GetPoints', []);
  client.dispatch(mapPointUi.getMapPointFilter('', '', ''));
  await vi.waitFor(() => expect(client.select(keysOf(['TipPoint']))).toEqual([]));
  expect(client.select(idsOf(MAP))).toEqual([]);
  expect(client.select((state) => state.hasIn(['Entry', '10_106']))).toBe(false);
});

test('a filter replaces what was asked for before it, and nothing that was asked for after it, whichever comes first', async () => {
  const { mapPointUi } = actions;
  const path = '/webapi/gis/GetPoints';
  const late = (latitude: number) => service.interfere({ path }, { body: [point(latitude, 'An')], delay: 300, times: 1 });
  const asked = (type: string) => vi.waitFor(() => expect(service.requests.at(-1)?.query.type).toBe(type));
  late(20);
  client.dispatch(mapPointUi.getMapTipPoint('Nhà thuốc;Bệnh viện', '21,105', '9,107'));
  await asked('Nhà thuốc;Bệnh viện');
  late(21);
  client.dispatch(mapPointUi.getMapPointFilter('Bệnh viện', '21,105', '9,107'));
  await asked('Bệnh viện');
  answer(path, [point(22, 'Bình')]);
  client.dispatch(mapPointUi.getMapTipPoint('Nhà thuốc', '21,105', '9,107'));
  await new Promise((done) => setTimeout(done, 800));
  expect(client.select(idsOf(MAP))).toEqual(['22_106', '21_106']);
  expect(client.select(keysOf(['TipPoint'])).sort()).toEqual(['21_106', '22_106']);
});

test('a place is searched for once the typing pauses, and no longer than its search is open', async () => {
  const { mapPoint, mapPointUi } = actions;
  const searches = () => service.requests.filter(({ path, query }) => path.endsWith('/GetSearch') && query.term);
  for (const text of ['n', 'nh', 'nhà thuốc']) client.dispatch(mapPointUi.getPlaceSearch('Nhà thuốc', '10.98,106.66', text));
  await vi.waitFor(() => expect(client.select(idsOf(['HasPointSearch', '-1'])).length).toBeGreaterThan(0), 4000);
  expect(searches()).toHaveLength(1);
  client.dispatch(mapPointUi.getPlaceSearch('Nhà thuốc', '10.98,106.66', 'nhà'));
  client.dispatch(mapPoint.clearPointSearchIds());
  await new Promise((done) => setTimeout(done, 1200));
  expect(client.select(idsOf(['HasPointSearch', '-1']))).toEqual([]);
  expect(searches()).toHaveLength(1);
  // Still once after the client has run for a while.
  client.dispatch(mapPointUi.getPlaceSearch('Nhà thuốc', '10.98,106.66', 'nhà'));
  await vi.waitFor(() => expect(client.select(idsOf(['HasPointSearch', '-1'])).length).toBeGreaterThan(0), 4000);
  expect(searches()).toHaveLength(2);
});

test('reports come with what they are about; a broken answer changes nothing', async () => {
  const { mapPointUi } = actions;
  const filter = { latitude: 10.98, longitude: 106.66, sourceId: 1, typeFilter: -1, levelFilter: -1, fieldFilter: -1 };
  client.dispatch(mapPointUi.getMapFeedbackPoint(filter));
  client.dispatch(mapPointUi.getMapFeedbackField());
  await vi.waitFor(() => expect(client.select(keysOf(['FeedbackField'])).length).toBeGreaterThan(0));
  await vi.waitFor(() => expect(client.select(keysOf(['FeedbackPoint'])).length).toBeGreaterThan(0));
  const held = client.select(keysOf(['FeedbackPoint']));
  answer('/Service/PublicService.asmx', '<soap:Envelope><DanhSachPAResult>not a list</DanhSachPAResult></soap:Envelope>');
  client.dispatch(mapPointUi.getMapFeedbackPoint(filter));
  client.dispatch(mapPointUi.getMapUrgentPoint({ ...filter, typeFilter: 0 }));
  await vi.waitFor(() => expect(client.select((state) => state.hasIn(['HasUrgentPoint', '-1']))).toBe(true));
  expect(client.select(keysOf(['FeedbackPoint']))).toEqual(held);
  answer('/Service/PublicService.asmx', '<DanhSachPAResult><![CDATA[[{ "Id": 7, "NoiDungPA": "<b>Gấp</b>" }]]]></DanhSachPAResult>');
  client.dispatch(mapPointUi.getMapUrgentPoint(filter));
  await vi.waitFor(() => expect(client.select(keysOf(['UrgentPoint']))).toContain('7'));
});

test("a day's meetings replace those of another day", async () => {
  const { calendarUi } = actions;
  const { me } = await import('../session/actions');
  client.dispatch(me.addId({ id: '101' }));
  client.dispatch(calendarUi.getList('7', '25/12/2026'));
  await vi.waitFor(() => expect(client.select(keysOf(['Calendar'])).length).toBeGreaterThan(1));
  await vi.waitFor(() => expect(client.select(keysOf(['HasCalendar']))).toEqual(['101']));
  answer('/api/ctkh/GetListCTKHByDB', { Object: [null, { TenChuongTrinh: 'Giao ban' }] });
  client.dispatch(calendarUi.getList('101', '26/12/2026'));
  await vi.waitFor(() => expect(client.select(keysOf(['Calendar']))).toEqual(['0']));
});

test("a day's meetings stay away from whoever has signed in since they were asked for", async () => {
  const { me } = await import('../session/actions');
  const path = '/api/ctkh/GetListCTKHByDB';
  const asked = () => service.requests.filter((request) => request.path === path).length;
  const askNext = (count: number) => vi.waitFor(() => {
    // Until an answer has come, nobody hears the next question.
    client.dispatch(actions.calendarUi.getList('101', '27/12/2026'));
    expect(asked()).toBe(count);
  }, 5000);
  const before = asked();
  service.interfere({ path }, { body: { Object: [{}, {}] }, delay: 200, times: 1 });
  await askNext(before + 1);
  client.dispatch(me.addId({ id: '102' }));
  service.interfere({ path }, { status: 500 });
  await askNext(before + 2);
  expect([client.select(keysOf(['Calendar'])), client.select(keysOf(['HasCalendar']))]).toEqual([['0'], ['101']]);
});
