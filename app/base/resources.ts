import { callApi, queryString } from './callApi';
import { MESSENGER_URI_INFO_DEFAULT, URI_INFO_DEFAULT, baseUrl, type UriInfo } from './configServer';
import { GET_LIST_TYPE } from './constants';
import type { ApiResult, GetListType, Id, Resource } from './types';

type Headers = Record<string, string>;
type Values = Record<string, unknown>;
type Answer = Promise<ApiResult>;

/** One address pattern of a service. */
class Endpoint implements Resource {
  [verb: string]: any; // eslint-disable-line @typescript-eslint/no-explicit-any -- sagas pick the verb by name

  constructor(
    readonly uriPattern: string,
    readonly headers: Headers = {},
  ) {}

  /** Unfilled placeholders stay: the sagas use such texts as keys. */
  uriCompile = (values: Values): string =>
    this.uriPattern.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
      values[name] === undefined ? placeholder : pathSegment(values[name]),
    );

  fetch(method: string, values: Values, data?: unknown, headers?: Headers): Answer {
    const inAddress = method === 'GET' || method === 'DELETE';
    return callApi(this.uriCompile(values) + (inAddress ? queryString(data) : ''), {
      method,
      headers: { 'Content-Type': 'application/json', ...headers },
      data: inAddress || data === undefined ? undefined : JSON.stringify(data),
    });
  }
}

/** Every verb, with the placeholder values given by name. */
export class RestResource extends Endpoint {
  get(values: Values, query?: unknown, headers?: Headers): Answer {
    return this.fetch('GET', values, query, headers);
  }
  post(values: Values, body?: unknown, headers?: Headers): Answer {
    return this.fetch('POST', values, body, headers);
  }
  put(values: Values, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PUT', values, body, headers);
  }
  patch(values: Values, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PATCH', values, body, headers);
  }
  delete(values: Values, headers?: Headers): Answer {
    return this.fetch('DELETE', values, undefined, headers);
  }
}

/** A segment of dots alone would climb out of the resource. */
function pathSegment(value: unknown): string {
  const text = String(value);
  if (text === '.' || text === '..') throw new Error('RestResource::uriCompile id không hợp lệ');
  return encodeURIComponent(text);
}

const patternOf = (uriInfo: Partial<UriInfo>, path: string) => baseUrl({ ...URI_INFO_DEFAULT, ...uriInfo }) + path;

function unsupported(kind: string, verb: string): never {
  throw new Error(`${kind}::${verb} không hỗ trợ phương thức này`);
}

/** The membership of one item in a list of a parent. */
export class EdgeApi extends Endpoint {
  constructor(name: string, headers?: Headers, uriInfo: Partial<UriInfo> = {}, uriPattern?: string) {
    super(uriPattern ?? patternOf(uriInfo, `/{parentId}/${name}/{id}`), headers);
  }
  get(parentId: Id, id: Id, query?: unknown, headers?: Headers): Answer {
    return this.fetch('GET', { parentId, id }, query, headers);
  }
  post(parentId: Id, id: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('POST', { parentId, id }, body, headers);
  }
  put(parentId: Id, id: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PUT', { parentId, id }, body, headers);
  }
  patch(parentId: Id, id: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PATCH', { parentId, id }, body, headers);
  }
  delete(parentId: Id, id: Id, headers?: Headers): Answer {
    return this.fetch('DELETE', { parentId, id }, undefined, headers);
  }
}

/** A whole list of edges, written at once. */
export class EdgesApi extends RestResource {
  constructor(name: string, headers?: Headers, uriInfo: Partial<UriInfo> = {}, uriPattern?: string) {
    super(uriPattern ?? patternOf(uriInfo, `/{parentId}/${name}`), headers);
  }
  override get = () => unsupported('EdgesApi', 'get');
  override delete = () => unsupported('EdgesApi', 'delete');
  postList(parentId: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('POST', { parentId }, body, headers);
  }
  putList(parentId: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PUT', { parentId }, body, headers);
  }
  patchList(parentId: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PATCH', { parentId }, body, headers);
  }
}

/** One object; without a prefix its id alone is the path. */
export class ObjectApi extends Endpoint {
  constructor(headers?: Headers, uriInfo: Partial<UriInfo> = {}, prefix = '', uriPattern?: string) {
    super(uriPattern ?? patternOf(uriInfo, `${prefix && `/${prefix}`}/{id}`), headers);
  }
  get(id: Id, query?: unknown, headers?: Headers): Answer {
    return this.fetch('GET', { id }, query, headers);
  }
  post(): never {
    return unsupported('ObjectApi', 'post');
  }
  put(id: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PUT', { id }, body, headers);
  }
  patch(id: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('PATCH', { id }, body, headers);
  }
  delete(id: Id, headers?: Headers): Answer {
    return this.fetch('DELETE', { id }, undefined, headers);
  }
}

/** The objects of a parent: read page by page, created one payload at a time. */
export class ObjectsApi extends Endpoint {
  constructor(name: string, headers?: Headers, uriInfo: Partial<UriInfo> = {}, uriPattern?: string) {
    super(uriPattern ?? patternOf(uriInfo, `/{parentId}/${name}`), headers);
  }
  /** The paging keys are written into `params` itself, where the page's merge finds what was asked. */
  getList(parentId: Id, score: number | undefined, direction?: GetListType, params: Values = {}, headers?: Headers): Answer {
    addPaging(params, score, direction);
    return this.get({ parentId }, params, headers);
  }
  get(values: Values, query?: unknown, headers?: Headers): Answer {
    return this.fetch('GET', values, query, headers);
  }
  post(parentId: Id, body?: unknown, headers?: Headers): Answer {
    return this.fetch('POST', { parentId }, body, headers);
  }
  put(): never {
    return unsupported('ObjectsApi', 'put');
  }
  patch(): never {
    return unsupported('ObjectsApi', 'patch');
  }
  delete(): never {
    return unsupported('ObjectsApi', 'delete');
  }
}

/**
 * Objects that people write. The client shows one as being sent until its receipt has come, with the server's id for its
 * own: an answer without any is a failed try, whatever its status.
 */
export class WrittenObjectsApi extends ObjectsApi {
  override async post(parentId: Id, body?: unknown, headers?: Headers): Answer {
    return withReceipts(await super.post(parentId, body, headers));
  }
}

export function withReceipts(result: ApiResult): ApiResult {
  const { response, error } = result;
  const hasReceipts = Array.isArray(response) && response.some((receipt) => receipt?.id && receipt.offlineId);
  if (error || hasReceipts) return result;
  const answer = { status: 200, statusText: '', headers: {}, data: response };
  return { error: Object.assign(new Error('The answer holds no receipt'), { response: answer }) };
}

function addPaging(params: Values, score: number | undefined, direction: GetListType = GET_LIST_TYPE.FIRST) {
  switch (direction) {
    case GET_LIST_TYPE.FIRST:
      params.maxscore = 0;
      params.minscore = 0;
      return;
    case GET_LIST_TYPE.MID:
    case GET_LIST_TYPE.NEWEST:
      delete params.minscore;
      delete params.maxscore;
      params.newest = direction === GET_LIST_TYPE.NEWEST ? 1 : 0;
      return;
    case GET_LIST_TYPE.OLDER:
      delete params.minscore;
      params.maxscore = score;
      return;
    default:
      delete params.maxscore;
      params.minscore = score;
  }
}

export class MessengerEdgeApi extends EdgeApi {
  constructor(name: string, headers?: Headers, uriInfo: Partial<UriInfo> = MESSENGER_URI_INFO_DEFAULT) {
    super(name, headers, uriInfo);
  }
}

export class MessengerObjectApi extends ObjectApi {
  constructor(headers?: Headers, uriInfo: Partial<UriInfo> = MESSENGER_URI_INFO_DEFAULT, prefix?: string) {
    super(headers, uriInfo, prefix);
  }
}
