import { Map, OrderedSet, Range } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { toMap } from '../../base/persistent';
import { chainReducers, createReducer, type Handler } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { GROUP, GROUP_THREAD, GROUP_USER, GROUP_USER_ALL, UI_HAS_GROUP } from '../actions/groups';
import { GROUP_CHILD } from '../actions/trees';
import { groupConstants } from '../constants';
import { joinPublicGroups } from './publicGroups';
import { createTreeReducer } from './trees';

const { ADMIN, MEMBER } = groupConstants.GROUP_MEMBER_TYPE;

export const groupReducer = createObjectKeyReducer(
  stateKeys.Group,
  createReducer<PersistentMap>(Map(), {
    [GROUP.ADD]: (state, { payload }) => state.merge(toMap(payload.object?.Group)),
    [GROUP.UPDATE]: (state, { payload }) => state.setIn([payload.groupId, 'data', 'isInactive'], payload.val),
    [GROUP.REMOVE_ALL]: () => Map(),
  }),
);

/** What the dashboard offers each of the leadership's roles, and what it keeps from them. */
const DASHBOARDS = {
  ct: [],
  tl_ct: [],
  pct: [],
  tl_pct: [],
  tp: [16, 18, 20],
  cv: [16, 18, 20],
  lds: [20],
  tps: [18, 20],
  cvs: [16, 18, 20],
};

const dashboardLists: PersistentMap = Map(
  Object.entries(DASHBOARDS).map(([role, hidden]: [string, number[]]) => [
    `companyId_${role}`,
    Map({ itemIds: OrderedSet(Range(10, 39).filter((id) => !hidden.includes(id)).map(String)) }),
  ]),
);

const setFollow =
  (follow: number): Handler<PersistentMap> =>
  (state, { payload: { meId, companyId, groupId } }) =>
    state.setIn([`${meId}_${companyId}`, 'items', groupId, 'data', 'follow'], follow);

export const hasGroupReducer = joinPublicGroups(
  createEdgeKeyReducer(
    stateKeys.HasGroup,
    createReducer<PersistentMap>(dashboardLists, {
      [GROUP.FOLLOW]: setFollow(1),
      [GROUP.UNFOLLOW]: setFollow(0),
      [GROUP.REMOVE]: (state, { payload: { groupId, parentId } }) =>
        state.has(parentId)
          ? state
              .updateIn([parentId, 'itemIds'], OrderedSet(), (ids) => (ids as OrderedSet<Id>).delete(groupId))
              .deleteIn([parentId, 'items', groupId])
          : state,
    }),
  ),
);

export const groupChildReducer = createEdgeKeyReducer(
  stateKeys.HasGroupChild,
  createTreeReducer(GROUP_CHILD),
  createReducer<PersistentMap>(Map(), { [GROUP_CHILD.REMOVE_ALL]: () => Map() }),
);

/** Members of groups, companies and departments alike. */
export const hasUserReducer = chainReducers(
  createEdgeKeyReducer(stateKeys.HasUser),
  createReducer<PersistentMap>(Map(), {
    [GROUP_USER.REMOVE]: (state, { payload }) => state.delete(payload.groupId),
    [GROUP_USER.ADD]: (state, { payload: { parentId, memberIds } }) =>
      state.updateIn([parentId, 'itemIds'], OrderedSet(), (ids) => OrderedSet<Id>(memberIds).union(ids as OrderedSet<Id>)),
  }),
);

/** Who is known with a role keeps it. */
const addToAll: Handler<PersistentMap> = (state, { payload: { groupId, itemIds, role } }) => {
  const added = OrderedSet<Id>(itemIds);
  const member = Map({ data: Map({ roles: OrderedSet([role === 'admin' ? ADMIN : MEMBER]) }) });
  return state.update(groupId, Map(), (group) => {
    const known = group as PersistentMap;
    const items = Map<string, unknown>(added.toArray().map((id) => [id, member])).merge(known.get('items', Map()));
    return known.set('itemIds', added.union(itemIdsOf(known))).set('items', items);
  });
};

export const groupUserAllReducer = createReducer<PersistentMap>(Map(), {
  [GROUP_USER_ALL.UPDATE]: addToAll,
  [GROUP_USER_ALL.UPDATE_EMAIL]: (state, { payload }) => state.setIn([payload.groupId, 'emails'], payload.email),
  [GROUP_USER_ALL.UPDATE_STATUS_GET_DATA]: (state, { payload }) =>
    state.setIn([payload.groupId, 'statusGetData'], payload.status),
});

export const groupThreadReducer = createReducer<PersistentMap>(Map(), {
  [GROUP_THREAD.UPDATE]: (state, { payload }) => state.set(payload.groupId, payload.threadId),
});

export const hasGroupAppReducer = createReducer<PersistentMap>(Map(), {
  [UI_HAS_GROUP.UPDATE]: (state, { payload }) => state.merge(toMap(payload.hasGroup)),
});
export const groupAppReducer = createReducer<PersistentMap>(Map(), {
  [UI_HAS_GROUP.UPDATE]: (state, { payload }) => state.merge(toMap(payload.group)),
});
