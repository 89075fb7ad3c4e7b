import { Map } from 'immutable';
import { describe, expect, it } from 'vitest';
import { toPersistent } from '../base/persistent';
import { combineReducers } from '../base/reducer';
import type { PersistentMap, StoreAction } from '../base/types';
import { group, groupChild, groupUser, groupUserAll, jobTitle } from './actions';
import { organisationReducers } from './reducer';
import { getAllParentId, groupMemberSelectors, groupSelectors, hasGroupSelectors, memberOrderSelectors } from './selectors';

const reduce = combineReducers(organisationReducers);
const stateOf = (payload: object) => Map(Object.entries(toPersistent(payload) as object)) as PersistentMap;
const after = (state: PersistentMap, ...actions: unknown[]) =>
  actions.reduce<PersistentMap>((next, action) => reduce(next, action as StoreAction), state);

const own = '1_5';
const town = stateOf({
  meId: { id: '1' },
  current: { companyId: '5' },
  Group: {
    a: { data: { id: 'a', name: 'Thị xã', parentId: '-1', objectType: 20 } },
    b: { data: { id: 'b', name: 'Phường', parentId: 'a', objectType: 2 }, information: { describe: 'phuong' } },
    c: { data: { id: 'c', name: 'Vòng', parentId: 'd' } },
    d: { data: { id: 'd', name: 'Tròn', parentId: 'c' } },
    // All that is known of some groups is that the user is kept out.
    e: { data: { isInactive: true } },
  },
  HasGroup: {
    [own]: {
      itemIds: ['e', 'b', 'a'],
      items: { b: { data: { roles: ['user.type.admin'], permissions: ['group.pin'] } }, a: { data: { expanded: true, unread: 3 } } },
    },
  },
  HasPermissions: { [own]: { items: { b: { data: { permissions: ['group.update.parent'] } } } } },
  GroupChild: { lanhdao: { a: { itemIds: ['c'] }, c: { itemIds: ['d'] }, d: { itemIds: ['c', 'b'] } } },
  HasUser: { a: { itemIds: ['2', '3'], items: { 2: { data: { roles: ['user.type.member'] } } } } },
});

it.each([
  ['the names above a group', groupSelectors.getGroupNameWithFullPath(town, 'b'), '/Thị xã/Phường'],
  ['groups that are above each other', getAllParentId(town.get('Group'), 'c'), ['c', 'd', 'c']],
  ['groups of a kind', [...groupSelectors.filterGroupWithObjectType(town, 20)], ['a']],
  ['a kind as text', [...groupSelectors.filterGroupWithObjectType(town, '20')], []],
  ['a group by its description', groupSelectors.getIdWithDescribe(town, 'phuong'), 'b'],
  ['own groups by name', [...groupSelectors.searchGroupIds()(town, 'PHƯ')], ['b']],
  ['own groups by rights', [...groupSelectors.searchGroupIds()(town, '', [], ['group.pin'])], ['b']],
  ['open groups', [...(hasGroupSelectors.getExpandedKeys(town, own) ?? [])], ['a']],
  ['groups that can be moved', [...hasGroupSelectors.getItemIdsAdmin(town, own)], ['b']],
  ['an own group deep below', hasGroupSelectors.isRenderChild(town, 'a'), true],
  ['nothing below', hasGroupSelectors.isRenderChild(town, 'b'), false],
  ['my roles where no loaded member is me', [...(groupMemberSelectors.getMyRoles(town, 'b') ?? [])], ['user.type.admin']],
  ['no roles of others', groupMemberSelectors.getMyRoles(town, 'a'), undefined],
  ['the dashboard of whoever leads nobody', hasGroupSelectors.getItemIdsActives(after(Map(), {}).merge(town.remove('HasGroup'))).size, 26],
])('finds %s', (_, found, expected) => expect(found).toEqual(expected));

it('orders members by their highest position, admins left out', () => {
  const seat = (positionId: string, jobTitleId: string) => ({ data: { positionId, jobTitleId } });
  const state = stateOf({
    current: { companyId: '5' },
    HasPosition: { 5: { itemIds: ['chief', 'deputy', 'clerk'] } },
    HasUser: {
      g: {
        itemIds: ['none', 'low', 'admin', 'two', 'sent'],
        items: { admin: { data: { roles: ['user.type.admin'] } }, sent: { data: { departmentIds: ['y'] } } },
      },
    },
    HasUserDepartment: {
      low: { items: { x: seat('clerk', 'j1') } },
      two: { items: { x: seat('-1', 'j2'), y: seat('clerk', 'j3'), z: seat('chief', 'j4') } },
      sent: { items: { x: seat('chief', 'j5'), y: { positionId: 'deputy', jobTitleId: 'j6' } } },
    },
    User: { two: { data: { fullName: 'Trần Hai', email: 'hai@x.vn' } }, low: { data: { phone: '0909' } } },
  });
  const order = state.getIn(['HasPosition', '5', 'itemIds']) as Iterable<string>;
  expect([...memberOrderSelectors.getUserIdsSortByPositionId(state, 'g', order)]).toEqual(['two', 'sent', 'low', 'none']);
  expect([...memberOrderSelectors.getUserIdsSortByPositionId(state, 'g', order, 'tran')]).toEqual(['two']);
  expect(['two', 'sent', 'none'].map((id) => memberOrderSelectors.getJobTitleIdSortByPositionId(state, id, 'g'))).toEqual(['j4', 'j6', '']);
  expect(memberOrderSelectors.getAllEmailsByGroup(state, 'g')).toBe(', hai@x.vn');
});

describe('state of groups', () => {
  it.each([
    ['following a group that is not listed', group.follow('1', '5', 'z'), ['HasGroup', own, 'items', 'z'], { data: { follow: 1 } }],
    ['leaving a group', group.remove('b', own), ['HasGroup', own, 'itemIds'], ['e', 'a']],
    ['being kept out', group.update('z', true), ['Group', 'z'], { data: { isInactive: true } }],
    ['adding members in front', groupUser.add('a', ['3', '4']), ['HasUser', 'a', 'itemIds'], ['3', '4', '2']],
    ['replacing a tree whole', groupChild.addList('lanhdao', Map({ a: Map() })), ['GroupChild', 'lanhdao'], { a: {} }],
    ['ranking job titles', jobTitle.updateLevel('5', ['y', 'x']), ['JobTitle'], { y: { data: { level: '1' } }, x: { data: { level: '2' } } }],
  ])('changes by %s', (_, action, path, expected) => {
    expect((after(town, action).getIn(path) as PersistentMap).toJS()).toEqual(expected);
  });

  it('gathers all members, each with the role first known', () => {
    const { updateGroupUser } = groupUserAll;
    const state = after(Map(), updateGroupUser('g', ['1'], 'admin'), updateGroupUser('g', ['2', '1']));
    const roles = (role: string) => ({ data: { roles: [`user.type.${role}`] } });
    expect((state.getIn(['groupUserAll', 'g']) as PersistentMap).toJS()).toEqual({ itemIds: ['2', '1'], items: { 1: roles('admin'), 2: roles('member') } });
  });
});
