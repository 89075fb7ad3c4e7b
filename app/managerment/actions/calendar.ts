import type { OrderedSet } from 'immutable';
import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';
import type { ScheduleItemRecord } from '../types';

export const CalendarUi = { GET_LIST_CALENDAR_USER_UI: 'GET_LIST_CALENDAR_USER_UI' };
export const calendarUi = {
  getList: (userId: Id, date: string) => createActionNoAppID(CalendarUi.GET_LIST_CALENDAR_USER_UI, { userId, date }),
};

export const CALENDAR_API = { GET_CALENDAR: createFetchTypes('CALENDAR_USER_GET_LIST_API') };
export const calendarApi = {
  getCalendar: createApiFamily(CALENDAR_API.GET_CALENDAR, (answer) => ({ data: (answer as { Object?: unknown }).Object })),
};

export const CALENDAR = {
  UPDATE_CALENDAR_DATA: 'UPDATE_CALENDAR_DATE_TO_REDUCER',
  UPDATE_HAS_CALENDAR_DATA: 'UPDATE_HAS_CALENDAR_DATE_TO_REDUCER',
};
export const calendar = {
  updateCalendar: (data: Record<Id, { data: ScheduleItemRecord }>) => createActionNoAppID(CALENDAR.UPDATE_CALENDAR_DATA, { data }),
  updateHasCalendar: (data: OrderedSet<Id>, meId: Id) => createActionNoAppID(CALENDAR.UPDATE_HAS_CALENDAR_DATA, { data, meId }),
};
