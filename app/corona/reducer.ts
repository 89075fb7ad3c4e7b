import { Map } from 'immutable';
import { DEFAULT_LOCALE } from '../base/constants';
import { createEdgeKeyReducer } from '../base/edgeState';
import { createObjectKeyReducer } from '../base/objectState';
import { createReducer, type Reducer } from '../base/reducer';

/** The root keys of this feature. */
export const coronaReducers: Record<string, Reducer> = {
  managanentApp: createReducer(Map<string, unknown>(), {}),
  currentManagement: createReducer(Map<string, unknown>({ language: DEFAULT_LOCALE }), {}),
  Lesson: createObjectKeyReducer('Lesson'),
  HasLesson: createEdgeKeyReducer('HasLesson'),
  Level: createObjectKeyReducer('Level'),
  HasLevel: createEdgeKeyReducer('HasLevel'),
  Package: createObjectKeyReducer('Package'),
  HasPackage: createEdgeKeyReducer('HasPackage'),
  Topic: createObjectKeyReducer('Topic'),
  HasTopic: createEdgeKeyReducer('HasTopic'),
};
