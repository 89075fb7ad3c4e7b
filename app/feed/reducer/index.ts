import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer, type Reducer } from '../../base/reducer';
import { commentReducer, hasCommentReducer } from './comments';
import { entryReducers } from './entries';
import { listReducers } from './lists';
import { reactionReducers } from './reactions';
import { homeUiStateReducer } from './uiState';

const OBJECT_KEYS = ['Notify', 'config', 'HomeEntry', 'HomeCategory', 'Collection', 'Parent'];
const EDGE_KEYS = [
  'HasCover', 'HasNotify', 'HasNotifyTypes', 'Tagged', 'Template',
  'HasHomeEntries', 'HasHomeCategories', 'HasCollection', 'HasDistributor', 'HasSaves',
];

/** The root keys of this feature. */
export const feedReducers: Record<string, Reducer> = {
  ...Object.fromEntries(OBJECT_KEYS.map((key) => [key, createObjectKeyReducer(key)])),
  ...Object.fromEntries(EDGE_KEYS.map((key) => [key, createEdgeKeyReducer(key)])),
  Comment: commentReducer,
  HasComment: hasCommentReducer,
  ...entryReducers,
  ...listReducers,
  ...reactionReducers,
  homeApp_uiState: homeUiStateReducer,
  blogUiState: createReducer(Map<string, unknown>({ pickPeople: 1, timeSelect: new Date().toISOString() }), {}),
  settingProfile: createReducer(Map<string, unknown>({ settings: Map() }), {}),
  save_ui: createReducer(Map<string, unknown>({ visibleCreate: false }), {}),
};
