import { toPersistent } from './persistent';
import type { ActionCondition, ApiFamily, FetchTypes, StoreAction } from './types';

export function createActionNoAppID<Payload = unknown>(
  type: string,
  payload: Payload = {} as Payload,
  original: StoreAction['original'] = {},
  condition: ActionCondition = {},
): StoreAction<Payload> {
  return { type, payload, original, condition, timestamp: Date.now() };
}

export function createFetchTypes(base: string): FetchTypes {
  return {
    SERVER: `${base}_SERVER`,
    REQUEST: `${base}_REQUEST`,
    SUCCESS: `${base}_SUCCESS`,
    FAILURE: `${base}_FAILURE`,
  };
}

export const OBJECT_API = {
  GET: createFetchTypes('OBJECT_GET_API'),
  GET_UI: 'OBJECT_GET_UI',
  POST: createFetchTypes('OBJECT_POST_API'),
  POST_UI: 'OBJECT_POST_UI',
  PUT: createFetchTypes('OBJECT_PUT_API'),
  PUT_UI: 'OBJECT_PUT_UI',
  PATCH: createFetchTypes('OBJECT_PATCH_API'),
  PATCH_UI: 'OBJECT_PATCH_UI',
  DELETE: createFetchTypes('OBJECT_DELETE_API'),
  DELETE_UI: 'OBJECT_DELETE_UI',
  GET_LIST: createFetchTypes('OBJECT_GET_LIST_API'),
  GET_LIST_UI: 'OBJECT_GET_LIST_UI',
};

export const EDGE_API = {
  GET: createFetchTypes('EDGE_GET_API'),
  GET_UI: 'EDGE_GET_UI',
  POST: createFetchTypes('EDGE_POST_API'),
  POST_UI: 'EDGE_POST_UI',
  PUT: createFetchTypes('EDGE_PUT_API'),
  PUT_UI: 'EDGE_PUT_UI',
  PATCH: createFetchTypes('EDGE_PATCH_API'),
  PATCH_UI: 'EDGE_PATCH_UI',
  DELETE: createFetchTypes('EDGE_DELETE_API'),
  DELETE_UI: 'EDGE_DELETE_UI',
  PUT_LIST: createFetchTypes('EDGE_PUT_LIST_API'),
  PUT_LIST_UI: 'EDGE_PUT_LIST_UI',
  POST_LIST: createFetchTypes('EDGE_POST_LIST_API'),
  POST_LIST_UI: 'EDGE_POST_LIST_UI',
};

/** The results of one verb; features make families of the same form for requests of their own. */
export function createApiFamily(
  types: FetchTypes,
  convert: (response: unknown) => unknown = (response) => response,
): ApiFamily {
  return {
    request: (intent) => createActionNoAppID(types.REQUEST, intent),
    success: (intent, response) => createActionNoAppID(types.SUCCESS, convert(response), intent),
    failure: (intent, error) => createActionNoAppID(types.FAILURE, error, intent),
  };
}

const persistent = (response: unknown) => toPersistent(response);

export const objectApi = {
  get: createApiFamily(OBJECT_API.GET, persistent),
  post: createApiFamily(OBJECT_API.POST),
  put: createApiFamily(OBJECT_API.PUT),
  patch: createApiFamily(OBJECT_API.PATCH),
  remove: createApiFamily(OBJECT_API.DELETE),
  getList: createApiFamily(OBJECT_API.GET_LIST, persistent),
  getUi: intentCreator(OBJECT_API.GET_UI, ['id', 'selector', 'api']),
  postUi: intentCreator(OBJECT_API.POST_UI, ['parentId', 'selector', 'api']),
  putUi: intentCreator(OBJECT_API.PUT_UI, ['id', 'selector', 'api', 'stateKey']),
  patchUi: intentCreator(OBJECT_API.PATCH_UI, ['id', 'selector', 'api', 'stateKey']),
  removeUi: intentCreator(OBJECT_API.DELETE_UI, ['id', 'selector', 'api', 'stateKey']),
  getListUi: intentCreator(
    OBJECT_API.GET_LIST_UI,
    ['parentId', 'selector', 'api', 'mainStateKey'],
    checkSearchRule,
  ),
};

const EDGE_KEYS = ['parentId', 'id', 'selector', 'api'];
const EDGE_LIST_KEYS = ['parentId', 'selector', 'api', 'stateKey'];

export const edgeApi = {
  get: createApiFamily(EDGE_API.GET, persistent),
  post: createApiFamily(EDGE_API.POST, persistent),
  put: createApiFamily(EDGE_API.PUT, persistent),
  patch: createApiFamily(EDGE_API.PATCH, persistent),
  remove: createApiFamily(EDGE_API.DELETE, persistent),
  putList: createApiFamily(EDGE_API.PUT_LIST, persistent),
  postList: createApiFamily(EDGE_API.POST_LIST, persistent),
  getUi: intentCreator(EDGE_API.GET_UI, EDGE_KEYS),
  postUi: intentCreator(EDGE_API.POST_UI, [...EDGE_KEYS, 'stateKey']),
  putUi: intentCreator(EDGE_API.PUT_UI, [...EDGE_KEYS, 'stateKey']),
  patchUi: intentCreator(EDGE_API.PATCH_UI, [...EDGE_KEYS, 'stateKey']),
  removeUi: intentCreator(EDGE_API.DELETE_UI, [...EDGE_KEYS, 'stateKey']),
  putListUi: intentCreator(EDGE_API.PUT_LIST_UI, EDGE_LIST_KEYS),
  postListUi: intentCreator(EDGE_API.POST_LIST_UI, EDGE_LIST_KEYS),
};

function intentCreator(
  type: string,
  requiredKeys: string[],
  check?: (payload: unknown, condition: ActionCondition) => void,
) {
  return (payload: unknown, condition: ActionCondition): StoreAction => {
    checkRequiredKeys(condition, ...requiredKeys);
    check?.(payload, condition);
    return createActionNoAppID(type, payload, null, condition);
  };
}

export function checkRequiredKeys(condition: ActionCondition | undefined, ...keys: string[]): true {
  const missing = keys.find((key) => !condition?.[key] && condition?.[key] !== 0);
  if (missing) throw new Error(`${missing}: is required!!`);
  return true;
}

const PAGING_KEYS = ['limit', 'minScore', 'maxScore', 'minscore', 'maxscore'];

/** What a list was searched by, without what pages it. */
export function withoutPaging(params: unknown): Record<string, unknown> {
  return Object.fromEntries(Object.entries(params ?? {}).filter(([key]) => !PAGING_KEYS.includes(key)));
}

function checkSearchRule(payload: unknown, { searchKey }: ActionCondition) {
  const searches = Object.keys(withoutPaging(payload)).length > 0;
  if (searches !== Boolean(searchKey)) {
    throw new Error('searchKey, mainStateKey, searchParams bat buoc di kem voi nhau');
  }
}
