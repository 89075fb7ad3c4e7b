import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { FeedbackPointFilter, MapBounds, PlaceSearch, Points } from '../types';

export const MAP_POINT_UI = {
  GET_FEEDBACK_POINT: 'MAP_GET_FEEDBACK_POINT',
  GET_URGENT_POINT: 'MAP_GET_URGENT_POINT',
  GET_FEEDBACK_FIELD: 'MAP_GET_FEEDBACK_FIELD',
  GET_TIP_POINT: 'MAP_GET_TIP_POINT',
  GET_POINT_FILTER: 'MAP_GET_POINT_FILTER',
  GET_PLACE_SEARCH: 'MAP_GET_PLACE_SEARCH',
  GET_POINT_SEARCH: 'MAP_GET_POINT_SEARCH',
};

const inBounds = (type: string) => (listType: string, boundfrom: string, boundto: string) =>
  createActionNoAppID<MapBounds>(type, { listType, boundfrom, boundto });
const around = (type: string) => (listType: string, center: string, searchKey: string) =>
  createActionNoAppID<PlaceSearch>(type, { listType, center, searchKey });

export const mapPointUi = {
  getMapFeedbackPoint: (filter: FeedbackPointFilter) => createActionNoAppID(MAP_POINT_UI.GET_FEEDBACK_POINT, filter),
  getMapUrgentPoint: (filter: FeedbackPointFilter) => createActionNoAppID(MAP_POINT_UI.GET_URGENT_POINT, filter),
  getMapFeedbackField: () => createActionNoAppID(MAP_POINT_UI.GET_FEEDBACK_FIELD),
  /** Adds the points of these types that lie within the bounds, corner to corner. */
  getMapTipPoint: inBounds(MAP_POINT_UI.GET_TIP_POINT),
  /** The same, in place of all others. */
  getMapPointFilter: inBounds(MAP_POINT_UI.GET_POINT_FILTER),
  /** Finds places by name once the typing pauses. */
  getPlaceSearch: around(MAP_POINT_UI.GET_PLACE_SEARCH),
  /** Adds the points around a place. */
  getPointSearch: around(MAP_POINT_UI.GET_POINT_SEARCH),
};

const names = ['GET_FEEDBACK_POINT', 'GET_URGENT_POINT', 'GET_FEEDBACK_FIELD', 'GET_TIP_POINT', 'GET_POINT_FILTER', 'GET_PLACE_SEARCH', 'GET_POINT_SEARCH'] as const;
export const MAP_POINT_API = Object.fromEntries(names.map((name) => [name, createFetchTypes(name)])) as Record<
  (typeof names)[number],
  ReturnType<typeof createFetchTypes>
>;

const family = (name: (typeof names)[number]) => ({ getConfig: createApiFamily(MAP_POINT_API[name]) });
export const mapFeedbackPointApi = family('GET_FEEDBACK_POINT');
export const mapUrgentPointApi = family('GET_URGENT_POINT');
export const mapFeebackFieldApi = family('GET_FEEDBACK_FIELD');
export const mapTipsFieldApi = family('GET_TIP_POINT');
export const mapPointsFilterApi = family('GET_POINT_FILTER');
export const mapTipsSearchApi = family('GET_PLACE_SEARCH');
export const mapPointsSearchApi = family('GET_POINT_SEARCH');

export const MAP_POINT = {
  MERGE_FEEDBACK_POINT: 'MERGE_FEEDBACK_POINT',
  MERGE_FEEDBACK_POINT_IDS: 'MERGE_FEEDBACK_POINT_IDS',
  MERGE_URGENT_POINT: 'MERGE_URGENT_POINT',
  MERGE_URGENT_POINT_IDS: 'MERGE_URGENT_POINT_IDS',
  MERGE_FEEDBACK_FIELD: 'MERGE_FEEDBACK_FIELD_POINT',
  MERGE_FEEDBACK_FIELD_IDS: 'MERGE_FEEDBACK_FIELD_IDS',
  MERGE_TIP_POINT: 'MERGE_TIP_POINT',
  MERGE_TIP_IDS: 'MERGE_TIP_IDS',
  MERGE_POINT_FILTER: 'MERGE_POINT_FILTER',
  MERGE_POINT_FILTER_IDS: 'MERGE_POINT_FILTER_IDS',
  MERGE_POINT_SEARCH: 'MERGE_POINT_SEARCH',
  MERGE_SEARCH_IDS: 'MERGE_SEARCH_IDS',
  CLEAR_POINT_SEARCH_IDS: 'CLEAR_POINT_SEARCH_IDS',
};

const mergePoints = (type: string) => (points: Points['points']) => createActionNoAppID(type, { points });
/** Some take a list under its key, others the bare ids. */
const mergeIds = (type: string) => (ids: unknown) => createActionNoAppID(type, { ids });

export const mapPoint = {
  mergeFeedbackPoint: mergePoints(MAP_POINT.MERGE_FEEDBACK_POINT),
  mergeFeedbackPointIds: mergeIds(MAP_POINT.MERGE_FEEDBACK_POINT_IDS),
  mergeUrgentPoint: mergePoints(MAP_POINT.MERGE_URGENT_POINT),
  mergeUrgentPointIds: mergeIds(MAP_POINT.MERGE_URGENT_POINT_IDS),
  mergeFeedbackField: (fields: Points['points']) => createActionNoAppID(MAP_POINT.MERGE_FEEDBACK_FIELD, { fields }),
  mergeFeedbackFieldIds: mergeIds(MAP_POINT.MERGE_FEEDBACK_FIELD_IDS),
  mapTipsPoint: mergePoints(MAP_POINT.MERGE_TIP_POINT),
  mergeTipsPointIds: mergeIds(MAP_POINT.MERGE_TIP_IDS),
  mergePointFilter: mergePoints(MAP_POINT.MERGE_POINT_FILTER),
  mergePointFilterIds: mergeIds(MAP_POINT.MERGE_POINT_FILTER_IDS),
  mapPointSearch: mergePoints(MAP_POINT.MERGE_POINT_SEARCH),
  mergePointSearchIds: mergeIds(MAP_POINT.MERGE_SEARCH_IDS),
  clearPointSearchIds: () => createActionNoAppID(MAP_POINT.CLEAR_POINT_SEARCH_IDS),
};
