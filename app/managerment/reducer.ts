import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../base/edgeState';
import { createObjectKeyReducer } from '../base/objectState';
import { createReducer, type Reducer } from '../base/reducer';

/** The root keys of this feature. */
export const mapReducers: Record<string, Reducer> = {
  HasUrgentPoint: createEdgeKeyReducer('HasUrgentPoint'),
  UrgentPoint: createObjectKeyReducer('UrgentPoint'),
  Calendar: createReducer(Map<string, unknown>(), {}),
  HasCalendar: createReducer(Map<string, unknown>(), {}),
  HasFeedbackPoint: createEdgeKeyReducer('HasFeedbackPoint'),
  FeedbackPoint: createObjectKeyReducer('FeedbackPoint'),
  HasFeedbackField: createEdgeKeyReducer('HasFeedbackField'),
  FeedbackField: createObjectKeyReducer('FeedbackField'),
  HasTipPoint: createEdgeKeyReducer('HasTipPoint'),
  TipPoint: createObjectKeyReducer('TipPoint'),
  HasPointSearch: createEdgeKeyReducer('HasPointSearch'),
  PointSearch: createObjectKeyReducer('PointSearch'),
};
