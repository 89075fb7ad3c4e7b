import { Map } from 'immutable';
import { DEFAULT_LOCALE } from '../base/constants';
import { createEdgeKeyReducer } from '../base/edgeState';
import { createObjectKeyReducer } from '../base/objectState';
import { toPersistent } from '../base/persistent';
import { createReducer, type Handler, type Reducer } from '../base/reducer';
import type { PersistentMap } from '../base/types';
import { settings } from '../settings';
import { nameApp } from '../settings/editions';
import { CURRENT_UI, MANAGEMENT } from './actions';

const currentManagementInitialState: PersistentMap = Map<string, unknown>({
  language: DEFAULT_LOCALE,
  currentTime: 0,
  optionRecord: '',
  person: '',
  endTime: 0,
  durationTime: 0,
  praticeSentence: Map(),
  praticeResult: Map(),
  isSencPress: false,
  timeRecord: Map<string, unknown>({ begin: 0, end: 0, running: false }),
});

const keep = (field: string, member = 'value'): Handler<PersistentMap> => (state, { payload }) => state.set(field, payload[member]);

const currentManagementReducer = createReducer(currentManagementInitialState, {
  [MANAGEMENT.UPDATE_LANGUAGE]: (state, { payload }) => state.set('language', payload),
  [MANAGEMENT.UPDATE_PRATICE_RESULT]: (state, { payload }) => state.setIn(['praticeResult', payload.lessonId], payload.result),
  [MANAGEMENT.UPDATE_PRATICE_SENTENCE]: (state, { payload }) => state.setIn(['praticeSentence', payload.lessonId], payload.number),
  [MANAGEMENT.UPDATE_CURRENT_TIME]: keep('currentTime'),
  [MANAGEMENT.UPDATE_OPTION_RECORD]: keep('optionRecord'),
  [MANAGEMENT.UPDATE_PERSON_RECORD]: keep('person', 'person'),
  [MANAGEMENT.UPDATE_END_TIME]: keep('endTime', 'endTime'),
  [MANAGEMENT.UPDATE_DURATION_TIME]: keep('durationTime'),
  [MANAGEMENT.UPDATE_IS_SENC_PRESS]: keep('isSencPress'),
  [MANAGEMENT.UPDATE_TIME_RECORD_TO_STATE]: (state, { payload: { begin, end } }) => state.mergeIn(['timeRecord'], { begin, end, running: true }),
  [MANAGEMENT.UPDATE_RUNNING_TO_STATE]: (state, { payload }) => state.setIn(['timeRecord', 'running'], payload.value),
});

/** Editions for an agency's leaders have a dashboard of their own; the others have none. */
const dashboardMenu = toPersistent(settings.dashboardMenus?.[nameApp] ?? {}) as PersistentMap;
const managanentAppReducer = createReducer(Map(dashboardMenu) as PersistentMap, {
  [CURRENT_UI.UPDATE_APPID_SELECTED]: keep('appIdSelected', 'appIdSelected'),
});

/** The root keys of this feature. */
export const coronaReducers: Record<string, Reducer> = {
  managanentApp: managanentAppReducer,
  currentManagement: currentManagementReducer,
  Lesson: createObjectKeyReducer('Lesson'),
  HasLesson: createEdgeKeyReducer('HasLesson'),
  Level: createObjectKeyReducer('Level'),
  HasLevel: createEdgeKeyReducer('HasLevel'),
  Package: createObjectKeyReducer('Package'),
  HasPackage: createEdgeKeyReducer('HasPackage'),
  Topic: createObjectKeyReducer('Topic'),
  HasTopic: createEdgeKeyReducer('HasTopic'),
};
