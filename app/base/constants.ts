import type { GetListType, MergeKind } from './types';

export const DEFAULT_LOCALE = 'vi';

/** Directions of score paging. */
export const GET_LIST_TYPE = {
  FIRST: 'FIRST',
  NEWER: 'NEWER',
  NEWEST: 'NEWEST',
  OLDER: 'OLDER',
  MID: 'MID',
} as const satisfies Record<string, GetListType>;

/** How an answer is merged into edge lists. */
export const ACTION_TYPE = {
  GET_LIST: 'GET_LIST',
  GET: 'GET',
  POST: 'POST',
  PUT: 'PUT',
} as const satisfies Record<string, MergeKind>;
