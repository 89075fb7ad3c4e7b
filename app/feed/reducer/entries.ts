import { List, Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf, keepUnsent, reviseReadLists } from '../../base/edgeState';
import { createObjectKeyReducer, OBJECT_ACTIONS } from '../../base/objectState';
import { toMap } from '../../base/persistent';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap } from '../../base/types';
import { decodeRecord } from '../../organisation/selectors';
import { ENTRY, ENTRY_PENDING_UI, INFEED } from '../actions/entryState';
import { createFetchStatusReducer } from '../corrections/reducer';
import { tabs } from './tabs';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each action is about something else
const originalOf = (action: { original: unknown }) => action.original as any;

const putFirst = (list: PersistentMap, id: Id) => list.set('itemIds', OrderedSet([id]).union(itemIdsOf(list)));

/** Some changes mean a list only if it is there. */
const changeList = (state: PersistentMap, key: string, change: (list: PersistentMap) => PersistentMap) =>
  state.has(key) ? state.update(key, (list) => change(list as PersistentMap)) : state;

const dropIds = (list: PersistentMap, ids: Iterable<Id>) =>
  list.set('itemIds', itemIdsOf(list).subtract(ids)).update('items', Map(), (items) => (items as PersistentMap).deleteAll(ids));

/** Several features keep settings in this one text, each its own members. */
function changeSettings(held: unknown, change: unknown): string {
  const settings = { ...decodeRecord(held), ...decodeRecord(change) };
  return JSON.stringify(Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null)));
}

const records = createReducer<PersistentMap>(Map(), {
  [ENTRY.ADD_LIST_HISTORY]: (state, { payload }) => state.merge(toMap(payload.entries)),
  [ENTRY.REMOVE_LIST]: (state, { payload }) => state.deleteAll(payload.ids),
  [ENTRY.UPDATE_ID]: (state, action) => {
    const { objEntry } = originalOf(action);
    const { newId } = action.payload;
    return state.delete(objEntry.data.id).set(newId, toMap(objEntry).setIn(['data', 'id'], newId));
  },
  [ENTRY.HIDE]: (state, action) => {
    const { id, isUnHide } = originalOf(action);
    return changeList(state, id, (entry) => entry.set('isHide', !isUnHide));
  },
  [ENTRY.MERGE_POINTS]: (state, { payload }) => state.merge(toMap(payload.entries)),
  [ENTRY.CONFIG]: (state, action) => {
    const { id, config } = originalOf(action);
    return changeList(state, id, (entry) => entry.update('config', (held) => changeSettings(held, config)));
  },
});

const plainRecords = createObjectKeyReducer(stateKeys.Entry, records, createFetchStatusReducer(stateKeys.Entry));

/** Most answers leave the whole of a long text out. What is held of it belongs to the version that it came with. */
const entryReducer: Reducer = (state, action) => {
  const next = plainRecords(state, action);
  if (!state || action.type !== OBJECT_ACTIONS.ADD_LIST || next === state) return next;
  const answered = toMap((action.payload as { objects: unknown }).objects);
  const isOutdated = (id: Id) => {
    if (!state.hasIn([id, 'data', 'detail']) || answered.hasIn([id, 'data', 'detail'])) return false;
    const isOther = (...path: string[]) => answered.hasIn([id, ...path]) && answered.getIn([id, ...path]) !== state.getIn([id, ...path]);
    // Of many corrections the beginning of the text doesn't tell.
    return isOther('version') || isOther('data', 'content');
  };
  return [...answered.keys()].filter(isOutdated).reduce((entries, id) => entries.deleteIn([id, 'data', 'detail']), next);
};

const lists = createReducer<PersistentMap>(Map(), {
  [ENTRY.MERGE_POINTS]: (state, { payload }) =>
    state.updateIn([payload.groupId, 'itemIds'], OrderedSet<Id>(), (held) =>
      OrderedSet<Id>(payload.ids).union(held as OrderedSet<Id>)),
  [ENTRY.RESET]: (state, { payload }) =>
    state.update(payload.parentId, Map(), (list) => (list as PersistentMap).merge({ itemIds: OrderedSet(), minScore: 0, maxScore: 0 })),
  [ENTRY.REMOVE_LIST]: (state, { payload }) => changeList(state, payload.parentId, (list) => dropIds(list, payload.ids)),
  [ENTRY.UPDATE_ID]: (state, action) => {
    const { parentId, objEntry } = originalOf(action);
    return changeList(state, parentId, (list) => putFirst(dropIds(list, [objEntry.data.id]), action.payload.newId));
  },
  [ENTRY.REMOVE]: (state, { payload }) => changeList(state, payload.meId, (list) => dropIds(list, [payload.entryId])),
  [ENTRY.ADD_ENTRY_BLOG]: (state, { payload }) =>
    state.update(payload.blogId, Map(), (list) => putFirst(list as PersistentMap, payload.entryId)),
  [ENTRY.REMOVE_LIST_BY_PARENT]: (state, { payload }) => state.delete(payload.parentId),
});

const hasEntryReducer = reviseReadLists(createEdgeKeyReducer(stateKeys.HasEntry, lists, tabs), keepUnsent);

const followEntryReducer = createObjectKeyReducer(
  stateKeys.EntryFollow,
  createReducer<PersistentMap>(Map(), {
    [ENTRY.FOLLOW]: (state, { payload }) => state.setIn([payload.entryId, 'data', 'followed'], payload.isFollow),
  }),
);

const hasUnapprovalStatusReducer = createEdgeKeyReducer(
  stateKeys.HasUnapprovalStatus,
  createReducer<PersistentMap>(Map(), {
    [ENTRY_PENDING_UI.APPROVAL]: (state, { payload: { id, parentId } }) =>
      changeList(state, parentId, (list) =>
        itemIdsOf(list).has(id) ? dropIds(list, [id]).update('total', (total) => Math.max(0, Number(total ?? 0) - 1)) : list,
      ),
  }),
);

const feedItem = (groupId: Id, given: { permissions?: unknown; roles?: unknown } = {}) =>
  Map({ data: Map({ groupId, roles: given.roles ?? List(), permissions: given.permissions ?? List(), config: Map() }) });

const listInFeed = (state: PersistentMap, authorId: Id, id: Id, item: ReturnType<typeof feedItem>) =>
  state.update(authorId, Map(), (list) => putFirst(list as PersistentMap, id).setIn(['items', id], item));

const dropFromFeed =
  (
    keyOf: (payload: Record<string, Id>) => string,
    idsOf: (payload: { ids: Iterable<Id>; entryId: Id }) => Iterable<Id>,
  ): Handler<PersistentMap> =>
  (state, { payload }) =>
    changeList(state, keyOf(payload), (list) => dropIds(list, idsOf(payload)));

const inFeedReducer = createEdgeKeyReducer(
  stateKeys.inFeed,
  createReducer<PersistentMap>(Map(), {
    [INFEED.ADD]: (state, action) => {
      const { parentId, objEntry, dataCompanion } = originalOf(action);
      return listInFeed(state, objEntry.getIn(['data', 'userId']), objEntry.getIn(['data', 'id']), feedItem(parentId, dataCompanion));
    },
    [INFEED.UPDATE_ID]: (state, action) => {
      const { parentId, objEntry } = originalOf(action);
      const { id, userId } = objEntry.data;
      if (!state.has(userId)) return state;
      return listInFeed(changeList(state, userId, (list) => dropIds(list, [id])), userId, action.payload.newId, feedItem(parentId));
    },
    [INFEED.REMOVE_LIST]: dropFromFeed(({ parentId }) => parentId!, ({ ids }) => ids),
    [INFEED.REMOVE]: dropFromFeed(({ meId, companyId }) => `${meId}_${companyId}`, ({ entryId }) => [entryId]),
  }),
);

export const entryReducers: Record<string, Reducer> = {
  Entry: entryReducer,
  HasEntry: hasEntryReducer,
  FollowEntry: followEntryReducer,
  HasUnapprovalStatus: hasUnapprovalStatusReducer,
  InFeed: inFeedReducer,
};
