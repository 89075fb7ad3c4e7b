import { OrderedSet } from 'immutable';
import { foldVietnamese } from '../../base/foldVietnamese';
import { memoizeLast } from '../../base/memoizeLast';
import type { EdgeItem, Id, PersistentMap, RootState } from '../../base/types';
import { getCompanyId } from '../../session/selectors';
import { groupConstants } from '../constants';
import { groupMemberSelectors } from './members';
import { companyPositionIdsSelector } from './positions';
import { userDepartmentIdsSelector, usersSelector } from './users';

export const configGroupUser = 'groupUserAll';

const NO_IDS = OrderedSet<Id>();
const NO_ORDER: Id[] = [];

/** Some answers put these fields beside the data. */
const fieldOf = (item: EdgeItem | undefined, field: string) => (item?.getIn(['data', field]) ?? item?.get(field)) as Id | undefined;

/** Whoever has no position, or one that the company doesn't list, comes last. */
function rankIn(order: Iterable<Id>) {
  const ranks = new Map([...order].map((id, rank) => [id, rank]));
  return (positionId: Id | undefined) => ranks.get(positionId ?? '') ?? ranks.size;
}
type Rank = ReturnType<typeof rankIn>;

/** The seat through which somebody belongs to a list: that in the department which is the member, else their highest. */
function seatOf(member: EdgeItem | undefined, seats: PersistentMap | undefined, rank: Rank): EdgeItem | undefined {
  const [departmentId] = (fieldOf(member, 'departmentIds') as Iterable<Id> | undefined) ?? [];
  if (departmentId) return seats?.get(departmentId) as EdgeItem | undefined;
  return seats
    ?.valueSeq()
    .filter((seat: EdgeItem) => !['', '-1', undefined].includes(fieldOf(seat, 'positionId')))
    .minBy((seat: EdgeItem) => rank(fieldOf(seat, 'positionId')));
}

const isNamed = (user: PersistentMap | undefined, foldedText: string) =>
  ['fullName', 'account', 'phone'].some((field) => foldVietnamese(String(user?.getIn(['data', field]) ?? '')).includes(foldedText));

const search = (ids: OrderedSet<Id>, users: PersistentMap, text: string) =>
  text ? ids.filter((id) => isNamed(users.get(id), foldVietnamese(text))) : ids;

const orderMembers = memoizeLast(
  (
    ids: OrderedSet<Id>, items: PersistentMap | undefined, seats: PersistentMap, users: PersistentMap,
    order: Iterable<Id>, text: string,
  ) => {
    const rank = rankIn(order);
    const positionOf = (id: Id) =>
      fieldOf(seatOf(items?.get(id), seats.getIn([id, 'items']) as PersistentMap | undefined, rank), 'positionId');
    return search(ids.sortBy((id) => rank(positionOf(id))), users, text);
  },
);

const orderListed = memoizeLast(
  (ids: OrderedSet<Id>, items: PersistentMap | undefined, users: PersistentMap, order: Iterable<Id>, text: string) => {
    const rank = rankIn(order);
    return search(ids.sortBy((id) => rank(items?.getIn([id, 'data', 'positionId']) as Id | undefined)), users, text);
  },
);

const joinAddresses = memoizeLast((ids: OrderedSet<Id>, users: PersistentMap) =>
  ids
    .toArray()
    .map((id) => users.getIn([id, 'data', 'email']))
    .filter(Boolean)
    .map((address) => `, ${String(address)}`)
    .join(''),
);
const getAddresses = (state: RootState, listKey: string) =>
  joinAddresses(groupMemberSelectors.getItemIds(state, listKey), usersSelector.getAll(state));

const withoutOne = memoizeLast((ids: OrderedSet<Id>, userId: Id) => ids.delete(userId));

/** All members of a group, where they have been gathered. */
export const groupUserAllSelectors = {
  getAllGroupUserIds: (state: RootState, groupId: Id, userId: Id) =>
    withoutOne(state.getIn([configGroupUser, groupId, 'itemIds'], NO_IDS) as OrderedSet<Id>, userId),
  getStatusGetData: (state: RootState, groupId: Id) => state.getIn([configGroupUser, groupId, 'statusGetData'], false) as boolean,
  getAllGroupEmails: (state: RootState, groupId: Id) => state.getIn([configGroupUser, groupId, 'emails']) as string | undefined,
};

const getAdminGroup = (state: RootState, groupId: Id) =>
  groupMemberSelectors.getMemberByRole(state, groupId, groupConstants.GROUP_MEMBER_TYPE.ADMIN);

const withoutAdmins = memoizeLast((ids: OrderedSet<Id>, admins: OrderedSet<Id> = NO_IDS) => ids.subtract(admins));

/** Members in the order of their positions in the company. */
export const memberOrderSelectors = {
  getAdminGroup,
  /** A group's members but its admins. */
  getUserIdsSortByPositionId: (state: RootState, groupId: Id, positionOrder: Iterable<Id> = NO_ORDER, text = '') =>
    orderMembers(
      withoutAdmins(groupMemberSelectors.getItemIds(state, groupId), getAdminGroup(state, groupId)),
      groupMemberSelectors.getItems(state, groupId),
      userDepartmentIdsSelector.getSelf(state),
      usersSelector.getAll(state),
      positionOrder,
      text,
    ),
  /** Everyone in a list whose items name the position themselves. */
  getUserIdsTTNBSortByPositionId: (state: RootState, listKey: string, positionOrder: Iterable<Id> = NO_ORDER, text = '') =>
    orderListed(
      groupMemberSelectors.getItemIds(state, listKey),
      groupMemberSelectors.getItems(state, listKey),
      usersSelector.getAll(state),
      positionOrder,
      text,
    ),
  getJobTitleIdSortByPositionId: (state: RootState, userId: Id, groupId: Id) => {
    const rank = rankIn(companyPositionIdsSelector.getItemIds(state, getCompanyId(state)));
    const member = groupMemberSelectors.getItem(state, groupId, userId);
    return fieldOf(seatOf(member, userDepartmentIdsSelector.getItems(state, userId), rank), 'jobTitleId') ?? '';
  },
  /** Ready to be put behind other addresses. */
  getAllEmailsByGroup: getAddresses,
  getAllEmailsByDepartment: getAddresses,
};
