import { createActionNoAppID } from './actions';
import { ACTION_TYPE } from './constants';
import type { ActionCondition, GetListType, Id, MergeKind } from './types';

export const EDGE_ACTIONS = {
  ADD_LIST: 'EDGE_ADD_LIST',
  ADD: 'EDGE_ADD',
  UPDATE: 'EDGE_UPDATE',
  PATCH: 'EDGE_PATCH',
  REMOVE: 'EDGE_REMOVE',
  REMOVE_ALL: 'EDGE_REMOVE_ALL',
  UPDATE_LIST: 'EDGE_UPDATE_LIST',
  UPDATE_NEW_ID: 'EDGE_UPDATE_NEW_ID',
  UPDATE_SEARCH_PARAMS: 'EDGE_UPDATE_SEARCH_PARAMS',
  ADD_INFO: 'EDGE_ADD_INFO',
  CLEAR: 'EDGE_CLEAR',
};

type Keys = [
  stateKey?: string,
  statePath?: string[],
  mainStateKey?: string,
  searchKey?: string,
  searchStateKeys?: Record<string, string>,
  mergeStateKeys?: string[],
];

/** The slice that an intent means, as the last arguments below name it. */
export const sliceOf = ({ stateKey, statePath, mainStateKey, searchKey, searchStateKeys, mergeStateKeys }: ActionCondition): Keys =>
  [stateKey, statePath, mainStateKey, searchKey, searchStateKeys, mergeStateKeys];

const edgeAction = (
  type: string,
  payload: object,
  [stateKey, statePath = [], mainStateKey, searchKey, searchStateKeys, mergeStateKeys]: Keys,
  more?: ActionCondition,
) =>
  createActionNoAppID(type, payload, null, {
    statePath,
    stateKey,
    mainStateKey,
    searchKey,
    searchStateKeys,
    mergeStateKeys,
    ...more,
  });

/** The last arguments name the slice: state key, state path, then what `sliceKeyOf` reads. */
export const edgeActions = {
  addList: (getType: GetListType, actionType: MergeKind = ACTION_TYPE.GET_LIST, objectIds: unknown, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.ADD_LIST, { getType, actionType, objectIds }, keys),
  add: (parentId: Id, id: Id, data: unknown, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.ADD, { parentId, id, data }, keys),
  update: (
    parentId: Id,
    id: Id,
    data: unknown,
    stateKey: string,
    statePath?: string[],
    isPatch = false,
    ...keys: [mainStateKey?: string, searchKey?: string, searchStateKeys?: Record<string, string>]
  ) => edgeAction(EDGE_ACTIONS.UPDATE, { parentId, id, data }, [stateKey, statePath, ...keys], { isPatch }),
  patch: (parentId: Id, id: Id, data: unknown, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.PATCH, { parentId, id, data }, keys),
  /** Without a parent the id leaves every list, and the list goes that is kept under it. */
  remove: (parentId: Id | undefined, id: Id, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.REMOVE, { parentId, id }, keys),
  removeAll: (parentId: Id, ...keys: Keys) => edgeAction(EDGE_ACTIONS.REMOVE_ALL, { parentId }, keys),
  updateList: (parentId: Id | undefined, data: unknown, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.UPDATE_LIST, { parentId, data }, keys),
  updateNewId: (parentId: Id | undefined, offlineId: Id, id: Id, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.UPDATE_NEW_ID, { parentId, id, offlineId }, keys),
  updateSearchParams: (parentId: Id, searchParams: unknown = {}, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.UPDATE_SEARCH_PARAMS, { parentId, searchParams }, keys),
  addInfo: (parentId: Id, infoKey: string, infoData: unknown, ...keys: Keys) =>
    edgeAction(EDGE_ACTIONS.ADD_INFO, { parentId, infoKey, infoData }, keys),
  clear: (
    parentId: Id,
    itemIdsIgnore: Iterable<Id> | undefined,
    stateKey: string,
    statePath?: string[],
    listIdsItems?: Iterable<Id>,
  ) => edgeAction(EDGE_ACTIONS.CLEAR, { parentId, itemIdsIgnore, listIdsItems }, [stateKey, statePath]),
};
