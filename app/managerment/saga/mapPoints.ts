import type { SagaIterator } from 'redux-saga';
import { call, delay, put, race, select, take, takeLatest } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import type { RootState, StoreAction } from '../../base/types';
import { entry } from '../../feed/actions';
import { entryKinds } from '../../feed/entryKinds';
import { hasEntrySelector } from '../../feed/selectors';
import { settings } from '../../settings';
import * as actions from '../actions';
import { MAP_POINT_API, MAP_POINT_UI, mapPoint } from '../actions';
import { getPoints, getReportFields, getReportPoints, getSearch } from '../api';
import type { GisPointRecord, PlaceSearch, Points } from '../types';

type Request = Parameters<typeof fetchEntity>[1];
type Family = typeof actions.mapFeedbackPointApi;

const ask = (intent: string, { getConfig }: Family, request: Request) =>
  watchEach(intent, function* askFor(asked: StoreAction): SagaIterator {
    yield call(fetchEntity, getConfig, request, asked, asked.payload);
  });

const under = (ids: string[]) => ({ '-1': { itemIds: ids } });

/** Puts what an answer changes, one after the other. */
const answered = <Point>(api: keyof typeof MAP_POINT_API, changes: (answer: Points<Point>, state: RootState) => StoreAction[]) =>
  watchEach(MAP_POINT_API[api].SUCCESS, function* merge({ payload }: StoreAction<Points<Point>>): SagaIterator {
    for (const change of changes(payload, yield select())) yield put(change);
  });

/** Reports on the map. */
export const getMapPointSaga = startWatchers(
  ask(MAP_POINT_UI.GET_FEEDBACK_POINT, actions.mapFeedbackPointApi, getReportPoints),
  ask(MAP_POINT_UI.GET_URGENT_POINT, actions.mapUrgentPointApi, getReportPoints),
  ask(MAP_POINT_UI.GET_FEEDBACK_FIELD, actions.mapFeebackFieldApi, getReportFields),
  answered('GET_FEEDBACK_POINT', ({ points, ids }) => [mapPoint.mergeFeedbackPoint(points), mapPoint.mergeFeedbackPointIds(under(ids))]),
  answered('GET_URGENT_POINT', ({ points, ids }) => [mapPoint.mergeUrgentPoint(points), mapPoint.mergeUrgentPointIds(under(ids))]),
  answered('GET_FEEDBACK_FIELD', ({ points, ids }) => [mapPoint.mergeFeedbackField(points), mapPoint.mergeFeedbackFieldIds(under(ids))]),
);

/** Each point is an entry of the map's group as well, which the cards below the map show. */
const entriesOf = ({ points, ids }: Points<GisPointRecord>) => ({
  ids,
  entries: Object.fromEntries(Object.entries(points).map(([id, { data }]) => [
    id, { data: { id, title: data.name, content: data.description, extend: data.subtype, objectType: entryKinds.report } },
  ])),
});

const added = (answer: Points<GisPointRecord>) => [
  mapPoint.mapTipsPoint(answer.points),
  mapPoint.mergeTipsPointIds(answer.ids),
  entry.mergePoints(settings.mapGroupId, entriesOf(answer)),
];

/** A new filter has the last word: what was asked for before it would bring back what it leaves out. */
const askUntilFiltered = (intent: string, { getConfig }: Family, request: Request) => {
  function* askForPoints(asked: StoreAction): SagaIterator {
    const answer: Partial<Points> | undefined = yield call(fetchEntity, getConfig, request, asked, asked.payload);
    if (!answer?.points) return;
    // What an earlier filter still brings takes the place of all points, these included.
    yield take(MAP_POINT_API.GET_POINT_FILTER.SUCCESS);
    yield put(getConfig.success(asked, answer));
  }
  return watchEach(intent, function* askFor(asked: StoreAction): SagaIterator {
    yield race([call(askForPoints, asked), take(MAP_POINT_UI.GET_POINT_FILTER)]);
  });
};

/** Asks once the typing pauses; a newer search ends the one before it, also while its answer is awaited. */
function* watchPlaceSearch(): SagaIterator {
  yield takeLatest([MAP_POINT_UI.GET_PLACE_SEARCH, actions.MAP_POINT.CLEAR_POINT_SEARCH_IDS], searchPlaces);
}

function* searchPlaces(asked: StoreAction<PlaceSearch>): SagaIterator {
  if (asked.type !== MAP_POINT_UI.GET_PLACE_SEARCH) return;
  yield delay(1000);
  yield call(fetchEntity, actions.mapTipsSearchApi.getConfig, getSearch, asked, asked.payload);
}

/** Pharmacies, clinics and the like. */
export const getMapPointCitizenSaga = startWatchers(
  askUntilFiltered(MAP_POINT_UI.GET_TIP_POINT, actions.mapTipsFieldApi, getPoints),
  askUntilFiltered(MAP_POINT_UI.GET_POINT_FILTER, actions.mapPointsFilterApi, getPoints),
  askUntilFiltered(MAP_POINT_UI.GET_POINT_SEARCH, actions.mapPointsSearchApi, getSearch),
  watchPlaceSearch,
  answered('GET_TIP_POINT', added),
  answered('GET_POINT_SEARCH', added),
  answered('GET_POINT_FILTER', (answer: Points<GisPointRecord>, state) => [
    entry.removeList({ parentId: settings.mapGroupId, ids: hasEntrySelector.getItemIds(state, settings.mapGroupId) }),
    mapPoint.mergePointFilter(answer.points),
    mapPoint.mergePointFilterIds(answer.ids),
    entry.mergePoints(settings.mapGroupId, entriesOf(answer)),
  ]),
  answered('GET_PLACE_SEARCH', ({ points, ids }) => [mapPoint.mapPointSearch(points), mapPoint.mergePointSearchIds(under(ids))]),
);
