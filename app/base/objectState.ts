import { List, Map, type Collection } from 'immutable';
import { createActionNoAppID } from './actions';
import { convert, mergeDeepOverwriteLists } from './persistent';
import { byStateKey, chainReducers, createFilteredReducer, createReducer, type Handler, type Reducer } from './reducer';
import type { Id, PersistentMap } from './types';

/** Where "OBJECT_UPDATE" writes. */
export const UPDATE_BRANCH_TYPE = {
  UPDATE_AT_DATA: 'UPDATE_AT_DATA',
  UPDATE_AT_ID_KEY: 'UPDATE_AT_ID_KEY',
  UPDATE_AT_STATE_KEY: 'UPDATE_AT_STATE_KEY',
};
export const UPDATE_OBJECT_TYPE = { OVERWRITE: 'OVERWRITE' };

export const OBJECT_ACTIONS = {
  ADD: 'OBJECT_ADD',
  ADD_LIST: 'OBJECT_ADD_LIST',
  REMOVE: 'OBJECT_REMOVE',
  REMOVE_LIST: 'OBJECT_REMOVE_LIST',
  UPDATE: 'OBJECT_UPDATE',
  PATCH: 'OBJECT_PATCH',
  UPDATE_NEW_ID: 'OBJECT_UPDATE_NEW_ID',
  CLEAR: 'OBJECT_CLEAR',
};

type Ids = Iterable<Id>;

export const objectActions = {
  add: (object: unknown, stateKey: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.ADD, { object }, null, { statePath, stateKey }),
  addList: (objects: unknown, stateKey: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.ADD_LIST, { objects }, null, { statePath, stateKey }),
  remove: (id: Id, stateKey?: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.REMOVE, { id }, null, { statePath, stateKey }),
  removeList: (objectIds: Ids, stateKey: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.REMOVE_LIST, { objectIds }, null, { statePath, stateKey }),
  update: (
    id: Id,
    data: unknown,
    stateKey: string,
    statePath: string[] = [],
    updateBranchType = UPDATE_BRANCH_TYPE.UPDATE_AT_DATA,
    updateObjectType?: string,
  ) =>
    createActionNoAppID(OBJECT_ACTIONS.UPDATE, { id, data }, null, {
      statePath,
      stateKey,
      updateBranchType,
      updateObjectType,
    }),
  patch: (
    id: Id,
    data: unknown,
    stateKey: string,
    statePath: string[] = [],
    updateBranchType = UPDATE_BRANCH_TYPE.UPDATE_AT_DATA,
  ) => createActionNoAppID(OBJECT_ACTIONS.PATCH, { id, data }, null, { statePath, stateKey, updateBranchType }),
  updateNewId: (offlineId: Id, id: Id, stateKey?: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.UPDATE_NEW_ID, { offlineId, id }, null, { statePath, stateKey }),
  clear: (objectIds: Ids, stateKey: string, statePath: string[] = []) =>
    createActionNoAppID(OBJECT_ACTIONS.CLEAR, { objectIds }, null, { statePath, stateKey }),
};

const removeIds: Handler<PersistentMap> = (state, { payload }) => state.deleteAll(payload.objectIds);

const mergeAt = (state: PersistentMap, path: string[], data: unknown): PersistentMap => {
  const value = convert(data);
  return state.updateIn(path, (current) => (current === undefined ? value : mergeDeepOverwriteLists(current, value)));
};

const updateObject: Handler<PersistentMap> = (state, { payload: { id, data }, condition }) => {
  switch (condition.updateBranchType) {
    case UPDATE_BRANCH_TYPE.UPDATE_AT_STATE_KEY:
      return mergeAt(state, [id], (convert(data) as PersistentMap).first());
    case UPDATE_BRANCH_TYPE.UPDATE_AT_ID_KEY:
      return condition.updateObjectType === UPDATE_OBJECT_TYPE.OVERWRITE
        ? state.set(id, convert(data))
        : mergeAt(state, [id], data);
    default:
      return mergeAt(state, [id, 'data'], data);
  }
};

/**
 * Copies the entry; its offline twin is removed by a later action. The real-time channel or a list may have brought the server's
 * record already, which then only gets what it lacks, unless this one was corrected since it was sent.
 */
const updateNewId: Handler<PersistentMap> = (state, { payload }) => {
  const entry = state.get(payload.offlineId) as PersistentMap | undefined;
  if (!entry) return state;
  const time: unknown = payload.createdDate || payload.timestamp;
  const changes = Map<string, unknown>(time ? { id: payload.id, createdDate: time, timestamp: time } : { id: payload.id });
  const copy = entry.update('data', Map(), (data) => (data as PersistentMap).merge(changes));
  const known = state.get(payload.id) as PersistentMap | undefined;
  if (known && copy.getIn(['data', 'correctedTime'])) return state.set(payload.id, mergeDeepOverwriteLists(known, copy));
  const complete = (data: unknown) => (copy.get('data') as PersistentMap).merge(data as PersistentMap);
  return state.set(payload.id, known ? known.update('data', Map(), complete) : copy);
};

export const objectReducer = createReducer<PersistentMap>(Map(), {
  [OBJECT_ACTIONS.ADD]: (state, { payload }) => {
    const object = convert(payload.object) as PersistentMap;
    const id = object.getIn(['data', 'id']) as Id | undefined;
    return id ? state.set(id, object) : state;
  },
  [OBJECT_ACTIONS.ADD_LIST]: (state, { payload }) =>
    mergeDeepOverwriteLists(state, convert(payload.objects)) as PersistentMap,
  [OBJECT_ACTIONS.REMOVE]: (state, { payload }) => state.delete(payload.id),
  [OBJECT_ACTIONS.REMOVE_LIST]: removeIds,
  [OBJECT_ACTIONS.CLEAR]: removeIds,
  [OBJECT_ACTIONS.UPDATE]: updateObject,
  [OBJECT_ACTIONS.PATCH]: (state, { payload }) => mergeAt(state, [payload.id, 'data'], payload.data),
  [OBJECT_ACTIONS.UPDATE_NEW_ID]: updateNewId,
});

/** The reducer of an object key: the feature's own handlers, then the generic actions that name the key. */
export function createObjectKeyReducer(stateKey: string, ...own: Reducer[]): Reducer {
  return chainReducers(...own, createFilteredReducer(objectReducer, byStateKey(stateKey)));
}

const NO_OBJECTS = List<never>();

export const objectSelectors = {
  get: (objects: PersistentMap, id: Id | undefined): PersistentMap | undefined => objects.get(id as Id),
  /** The entries that are there, without the order of the ids; an empty list without ids. */
  getList: (objects: PersistentMap, ids?: Collection<unknown, Id>): Collection<unknown, PersistentMap> => {
    if (!ids || ids.isEmpty()) return NO_OBJECTS;
    return Map<Id, PersistentMap>().withMutations((found) =>
      ids.forEach((id) => {
        const entry = objects.get(id) as PersistentMap | undefined;
        if (entry) found.set(id, entry);
      }),
    );
  },
  getAll: (objects: PersistentMap) => objects,
  getField: (objects: PersistentMap, id: Id, field: string): unknown => objects.getIn([id, 'data', field]),
  getInfo: (objects: PersistentMap, id: Id, key: string): unknown => objects.getIn([id, key]),
};
