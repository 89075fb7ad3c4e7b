import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach, watchInTurn } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { Id, ResultAction, StoreAction } from '../../base/types';
import { getTokenSSO } from '../../session/selectors';
import { CALENDAR_API, CalendarUi, calendar, calendarApi } from '../actions';
import { getSchedule } from '../api';

interface CalendarRequest {
  userId: Id;
  date: string;
}

const watchGetList = watchInTurn(CalendarUi.GET_LIST_CALENDAR_USER_UI, function* ask(intent: StoreAction<CalendarRequest>): SagaIterator {
  yield call(fetchEntity, calendarApi.getCalendar, getSchedule, intent, intent.payload.date, yield* read(getTokenSSO));
});

type Programme = Record<'NgayBatDau' | 'NgayKetThuc' | 'TenChuongTrinh' | 'DiaDiem', unknown>;

const watchAnswer = watchEach(CALENDAR_API.GET_CALENDAR.SUCCESS, function* take(
  { payload, original }: ResultAction<{ data?: unknown }, CalendarRequest>,
): SagaIterator {
  if (!Array.isArray(payload.data)) return;
  const items = (payload.data as Programme[]).map(({ NgayBatDau, NgayKetThuc, TenChuongTrinh, DiaDiem }, id) => ({
    data: { id, timeStart: NgayBatDau, timeEnd: NgayKetThuc, name: TenChuongTrinh, place: DiaDiem },
  }));
  yield put(calendar.updateCalendar(Object.fromEntries(items.entries())));
  yield put(calendar.updateHasCalendar(OrderedSet(items.map(({ data }) => String(data.id))), original.payload.userId));
});

export const getCalendarSagas = startWatchers(watchGetList, watchAnswer);
