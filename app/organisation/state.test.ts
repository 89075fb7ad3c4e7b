import { Map } from 'immutable';
import { describe, expect, it, vi } from 'vitest';
import { arrived, type MqttMessage } from '../base/mqttActions';
import { toPersistent } from '../base/persistent';
import { combineReducers } from '../base/reducer';
import type { PersistentMap, StoreAction } from '../base/types';
import { appChild, user, userDepartment } from './actions';
import { organisationReducers } from './reducer';
import { checkJson, companyConfigSelectors, hasDepartmentSelectors, tagIdsSelector } from './selectors';

const reduce = combineReducers(organisationReducers);
const stateOf = (payload: object) => Map(Object.entries(toPersistent(payload) as object)) as PersistentMap;
const after = (state: PersistentMap, action: unknown) => reduce(state, action as StoreAction);
const objects = (names: Record<string, object>) =>
  Object.fromEntries(Object.entries(names).map(([id, data]) => [id, { data: { id, ...data } }]));

describe('people', () => {
  const state = stateOf({ User: objects({ 1: { fullName: 'An', online: true }, 2: { fullName: 'Bình' } }) });

  it.each([
    ['a sign-in tells nothing new of who is known', user.addList({ 1: { data: { id: '1' } }, 3: { data: { id: '3' } } }), { 1: { fullName: 'An' }, 3: { id: '3' } }],
    ['everyone is offline once the connection is lost', user.updateOffline(), { 1: { online: false }, 2: { online: false } }],
    ['presence leaves names alone', user.updateOnlinePlot({ 2: { data: { online: true } } }), { 2: { fullName: 'Bình', online: true } }],
  ])('%s', (_, action, expected) => {
    const users = after(state, action).get('User').toJS();
    for (const [id, data] of Object.entries(expected)) expect(users[id].data).toMatchObject(data);
  });

  it('gathers those who come and go together into one change', async () => {
    vi.useFakeTimers();
    const { runSaga, stdChannel } = await import('redux-saga');
    const { watchTakeUserOnlineData } = await import('./saga/presence');
    const channel = stdChannel();
    const dispatched: any[] = [];
    runSaga({ channel, dispatch: (action) => dispatched.push(action) }, watchTakeUserOnlineData);
    const tell = (parentId: string, more?: object) =>
      channel.put(arrived({ method: 'PUT', parentType: 'User', parentId, body: { online: true }, ...more } as MqttMessage));
    for (const id of ['1', '2', '3']) {
      tell(id);
      await vi.advanceTimersByTimeAsync(400);
    }
    tell('4', { childType: 'thread', childId: '9' });
    tell('5', { body: { fullName: 'Năm' } });
    await vi.advanceTimersByTimeAsync(500);
    vi.useRealTimers();
    expect(dispatched).toHaveLength(1);
    expect([...dispatched[0].payload.data.keys()]).toEqual(['1', '2', '3']);
  });
});

describe('departments', () => {
  const tree = {
    Department: objects({ a: { name: 'Sở Y tế', parentId: -1 }, b: { name: 'Phòng khám', parentId: 'a' }, c: { name: 'Phòng y', parentId: 'b' }, x: { name: 'Vòng', parentId: 'x' } }),
    HasDepartment: { 5: { itemIds: ['a', 'x'] }, a: { itemIds: ['b'] }, b: { itemIds: ['c', 'a'] } },
  };

  it('names each by its way down, once', () => {
    const listed = { type: 'OBJECT_GET_LIST_API_SUCCESS_UPDATE_STATE', original: { condition: { actionKey: 'userDeparmentUi.get' } } };
    const state = after(stateOf(tree), listed);
    const paths = (from: PersistentMap) => from.get('Department').map((entry: PersistentMap) => entry.getIn(['data', 'fullNamePath'])).toObject();
    expect(paths(state)).toEqual({ a: 'Sở Y tế', b: 'Sở Y tế/Phòng khám', c: 'Sở Y tế/Phòng khám/Phòng y', x: 'Vòng' });
    const renamed = after(state.setIn(['Department', 'a', 'data', 'name'], 'Y tế'), listed);
    expect(paths(renamed)).toEqual(paths(state));
  });

  it('finds them by name at any depth, also where the tree runs in a circle', () => {
    const state = stateOf({ ...tree, current: { companyId: '5' }, globalUi: { searchKey: { searchDepartmentKey: 'phong' } } });
    expect([...hasDepartmentSelectors.searchDepartmentIds(state)]).toEqual(['b', 'c']);
    expect([...hasDepartmentSelectors.searchDepartmentIds(state, ['b'])]).toEqual(['c']);
    expect([...hasDepartmentSelectors.getAllId(state, '5')]).toEqual(['a', 'x', 'b', 'c']);
  });

  it('ends one membership and keeps the others', () => {
    const state = stateOf({ HasUserDepartment: { 1: { itemIds: ['a', 'b'], items: { a: { data: { departmentId: 'a' } }, b: { data: { departmentId: 'b' } } } } } });
    const left = after(state, userDepartment.deleteRoleUser('1', 'a')).getIn(['HasUserDepartment', '1']) as PersistentMap;
    expect(left.toJS()).toEqual({ itemIds: ['b'], items: { b: { data: { departmentId: 'b' } } } });
    expect(after(state, userDepartment.deleteRoleUser('2', 'a')).get('HasUserDepartment')).toBe(state.get('HasUserDepartment'));
  });
});

it('moves the children of a removed app to the top, in front', () => {
  const state = stateOf({ AppChild: { me: { '-1': { itemIds: ['a', 'b'] }, a: { itemIds: ['c'] } }, c: { itemIds: ['d', 'b'] } } });
  const tree = after(state, appChild.remove('me', 'c')).getIn(['AppChild', 'me']) as PersistentMap;
  expect(tree.toJS()).toEqual({ '-1': { itemIds: ['d', 'b', 'a'] }, a: { itemIds: [] } });
});

describe('settings of a company', () => {
  const withConfig = (config?: string) => stateOf({ current: { companyId: '5' }, Company: { 5: { data: { config } } } });

  it.each([
    [JSON.stringify({ infoMobileApp: { callUrgentNumbers: { listNumbers: [113] }, themeApp: 'dark' } }), 'dark', [113]],
    ['{}{}', undefined, undefined],
    ["{'infoMobileApp': 1}", undefined, undefined],
    ['null', undefined, undefined],
    [undefined, undefined, undefined],
  ])('reads %s', (config, theme, numbers) => {
    expect(companyConfigSelectors.getConfig(withConfig(config), 'themeApp')).toBe(theme);
    expect(companyConfigSelectors.getConfigs(withConfig(config), ['callUrgentNumbers', 'listNumbers'])).toEqual(numbers);
  });

  it.each([['{"a":[1,2.5e3],"b":"\\"x\\""}', true], ['null', true], ["['a']", false], ['', true], [{}, false]])('checks %s', (text, passes) => {
    expect(checkJson(text)).toBe(passes);
  });
});

it('names the levels of tags by their last one, and ends where they run in a circle', () => {
  const state = stateOf({
    HasTag: { g: { itemIds: ['1', '2'] }, 1: { itemIds: ['3'] }, 2: { itemIds: ['4'] }, 4: { itemIds: ['1'] } },
    Tag: objects({ 2: { info: '{"typeName":"Lĩnh vực"}' }, 4: { info: 'Mức độ' } }),
  });
  expect(tagIdsSelector.getListTypeNew(state, 'g')).toEqual({ level0: 'Lĩnh vực', level1: undefined });
  expect(tagIdsSelector.getListTypeNew(state, '3')).toEqual({});
});
