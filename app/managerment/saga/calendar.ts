import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach, watchInTurn } from '../../base/keepAlive';
import { isRecord } from '../../base/persistent';
import { read } from '../../base/read';
import { noteAsked, stateWhenAsked } from '../../base/sagas';
import type { ResultAction, StoreAction } from '../../base/types';
import { getMeId, getTokenSSO } from '../../session/selectors';
import { CALENDAR_API, CalendarUi, calendar, calendarApi } from '../actions';
import { getSchedule } from '../api';

const watchGetList = watchInTurn(CalendarUi.GET_LIST_CALENDAR_USER_UI, function* ask(intent: StoreAction<{ date: string }>): SagaIterator {
  yield call(noteAsked, intent);
  yield call(fetchEntity, calendarApi.getCalendar, getSchedule, intent, intent.payload.date, yield* read(getTokenSSO));
});

type Programme = Record<'NgayBatDau' | 'NgayKetThuc' | 'TenChuongTrinh' | 'DiaDiem', unknown>;

const watchAnswer = watchEach(CALENDAR_API.GET_CALENDAR.SUCCESS, function* take(
  { payload, original }: ResultAction<{ data?: unknown }>,
): SagaIterator {
  const meId = yield* read(getMeId);
  // Whoever has signed in since has a day of their own.
  if (!Array.isArray(payload.data) || meId !== getMeId(stateWhenAsked(original))) return;
  const items = (payload.data.filter(isRecord) as Programme[]).map(({ NgayBatDau, NgayKetThuc, TenChuongTrinh, DiaDiem }, id) => ({
    data: { id, timeStart: NgayBatDau, timeEnd: NgayKetThuc, name: TenChuongTrinh, place: DiaDiem },
  }));
  yield put(calendar.updateCalendar(Object.fromEntries(items.entries())));
  yield put(calendar.updateHasCalendar(OrderedSet(items.map(({ data }) => String(data.id))), meId));
});

export const getCalendarSagas = startWatchers(watchGetList, watchAnswer);
