import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach, watchInTurn } from '../../base/keepAlive';
import type { StoreAction } from '../../base/types';
import { getMeId, getTokenSSO } from '../../session/selectors';
import { CALENDAR_API, CalendarUi, calendar, calendarApi } from '../actions';
import { getSchedule } from '../api';

const watchGetList = watchInTurn(CalendarUi.GET_LIST_CALENDAR_USER_UI, function* ask({ payload }: StoreAction<{ date: string }>): SagaIterator {
  yield call(fetchEntity, calendarApi.getCalendar, getSchedule, undefined, payload.date, yield select(getTokenSSO));
});

type Programme = Record<'NgayBatDau' | 'NgayKetThuc' | 'TenChuongTrinh' | 'DiaDiem', unknown>;

const watchAnswer = watchEach(CALENDAR_API.GET_CALENDAR.SUCCESS, function* take({ payload }: StoreAction<{ data?: unknown }>): SagaIterator {
  if (!Array.isArray(payload.data)) return;
  const items = (payload.data as Programme[]).map(({ NgayBatDau, NgayKetThuc, TenChuongTrinh, DiaDiem }, id) => ({
    data: { id, timeStart: NgayBatDau, timeEnd: NgayKetThuc, name: TenChuongTrinh, place: DiaDiem },
  }));
  yield put(calendar.updateCalendar(Object.fromEntries(items.entries())));
  yield put(calendar.updateHasCalendar(OrderedSet(items.map(({ data }) => String(data.id))), yield select(getMeId)));
});

export const getCalendarSagas = startWatchers(watchGetList, watchAnswer);
