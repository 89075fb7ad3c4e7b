import type { OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { usersSelector } from '../../organisation/selectors/users';
import { getMeId } from '../../session/selectors/me';
import { partnerIdOf } from '../ids';

const members = bindSelectors(listSliceSelectors, [stateKeys.threadUserIds]);

type MemberTime = 'lastRead' | 'lastReceived' | 'lastSent';

const getTime = (time: MemberTime) => (state: RootState, threadId: Id, userId: Id) =>
  members.getItemField(state, threadId, userId, time) as number | undefined;

const getLastRead = getTime('lastRead');
const getLastReceived = getTime('lastReceived');

/** By a group's members: lists show several groups, and would go through all people in them at every change of state. */
const searches = new WeakMap<OrderedSet<Id>, (users: PersistentMap, meId: Id) => boolean>();

function isAnotherOnline(ids: OrderedSet<Id>, users: PersistentMap, meId: Id): boolean {
  const search = searches.get(ids) ?? memoizeLast((all: PersistentMap, me: Id) =>
    ids.some((id) => id !== me && all.getIn([id, 'data', 'online']) === true));
  searches.set(ids, search);
  return search(users, meId);
}

/** The people of each thread, and what each of them has received and read. */
export const threadUserIdsSelector = {
  ...members,
  /** Whom one talks with in a direct thread. */
  getOtherUserId: (state: RootState, threadId: Id | undefined, meId: Id): Id | null => {
    if (!threadId) return null;
    const ids = members.getItemIds(state, threadId);
    const first = ids.first();
    if (first === undefined) return partnerIdOf(threadId);
    return first === meId ? (ids.last() as Id) : first;
  },
  getNickName: (state: RootState, threadId: Id, userId: Id) =>
    members.getItemField(state, threadId, userId, 'nickName') as string | undefined,
  getLastRead,
  getLastReceived,
  getLastSent: getTime('lastSent'),
  /** Whether the member has read all that reached them. */
  getUnRead: (state: RootState, threadId: Id, userId: Id) => {
    const [read, received] = [getLastRead(state, threadId, userId), getLastReceived(state, threadId, userId)];
    return read !== undefined && received !== undefined && read >= received;
  },
  getOnlineInGroupChat: (state: RootState, threadId: Id) =>
    isAnotherOnline(members.getItemIds(state, threadId), usersSelector.getAll(state), getMeId(state)),
};
