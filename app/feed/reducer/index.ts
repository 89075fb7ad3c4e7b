import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer, type Reducer } from '../../base/reducer';
import * as entries from './entries';
import * as lists from './lists';
import { homeUiStateReducer } from './uiState';

const OBJECT_KEYS = [
  'Comment', 'Notify', 'config', 'HomeEntry', 'HomeCategory',
  'Collection', 'Parent',
];
const EDGE_KEYS = [
  'HasCover', 'ReactionTypes', 'ReactionAll', 'ReactionAngry', 'ReactionHaha', 'ReactionLike', 'ReactionLove',
  'ReactionSad', 'ReactionThankful', 'ReactionWow', 'HasComment', 'HasNotify',
  'HasNotifyTypes', 'Tagged', 'Template',
  'HasHomeEntries', 'HasHomeCategories', 'HasCollection', 'HasDistributor', 'HasSaves',
];

/** The root keys of this feature. */
export const feedReducers: Record<string, Reducer> = {
  ...Object.fromEntries(OBJECT_KEYS.map((key) => [key, createObjectKeyReducer(key)])),
  ...Object.fromEntries(EDGE_KEYS.map((key) => [key, createEdgeKeyReducer(key)])),
  Entry: entries.entryReducer,
  HasEntry: entries.hasEntryReducer,
  FollowEntry: entries.followEntryReducer,
  HasUnapprovalStatus: entries.hasUnapprovalStatusReducer,
  InFeed: entries.inFeedReducer,
  HasPin: lists.hasPinReducer,
  HasVersion: lists.hasVersionReducer,
  HasSeen: lists.hasSeenReducer,
  Tag: lists.tagReducer,
  HasTag: lists.hasTagReducer,
  homeApp_uiState: homeUiStateReducer,
  blogUiState: createReducer(Map<string, unknown>({ pickPeople: 1, timeSelect: new Date().toISOString() }), {}),
  settingProfile: createReducer(Map<string, unknown>({ settings: Map() }), {}),
  save_ui: createReducer(Map<string, unknown>({ visibleCreate: false }), {}),
};
