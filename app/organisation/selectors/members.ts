import type { OrderedSet } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { getMeId } from '../../session/selectors/me';
import { hasGroupSelectors } from './groups';

const memberLists = bindSelectors(listSliceSelectors, [stateKeys.HasUser]);

const pickByRole = memoizeLast((ids: OrderedSet<Id>, items: PersistentMap | undefined, role: string) =>
  items && ids.filter((id) => new Set(items.getIn([id, 'data', 'roles']) as Iterable<string> | undefined).has(role)),
);

const getRoles = (state: RootState, key: string, userId: Id) =>
  memberLists.getItemField(state, key, userId, 'roles') as Iterable<string> | undefined;

/** The users of groups, companies and departments, which share one root key. */
export const groupMemberSelectors = {
  ...memberLists,
  getTotalMember: memberLists.getTotal,
  getTotalDownloadMember: (state: RootState, key: string) => memberLists.getItemIds(state, key).size,
  getMemberIds: memberLists.getItemIds,
  getMembers: memberLists.getItems,
  getRoles,
  getMemberByRole: (state: RootState, key: string, role: string) =>
    pickByRole(memberLists.getItemIds(state, key), memberLists.getItems(state, key), role),
  /** The signed-in user may stand further down the members than has been loaded. */
  getMyRoles: (state: RootState, groupId: Id) =>
    getRoles(state, groupId, getMeId(state)) ??
    hasGroupSelectors.getRoles(state, groupId, hasGroupSelectors.getCurrentSearchKey(state)),
};
