import { Map } from 'immutable';
import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer, type Reducer } from '../../base/reducer';

const OBJECT_KEYS = [
  'Comment', 'Entry', 'Notify', 'FollowEntry', 'Tag', 'config', 'HomeEntry', 'HomeCategory',
  'Collection', 'Parent',
];
const EDGE_KEYS = [
  'HasCover', 'ReactionTypes', 'ReactionAll', 'ReactionAngry', 'ReactionHaha', 'ReactionLike', 'ReactionLove',
  'ReactionSad', 'ReactionThankful', 'ReactionWow', 'HasComment', 'HasEntry', 'InFeed', 'HasNotify',
  'HasNotifyTypes', 'HasTag', 'HasPin', 'HasVersion', 'HasSeen', 'HasUnapprovalStatus', 'Template',
  'HasHomeEntries', 'HasHomeCategories', 'HasCollection', 'HasDistributor', 'HasSaves',
];

/** The root keys of this feature. */
export const feedReducers: Record<string, Reducer> = {
  ...Object.fromEntries(OBJECT_KEYS.map((key) => [key, createObjectKeyReducer(key)])),
  ...Object.fromEntries(EDGE_KEYS.map((key) => [key, createEdgeKeyReducer(key)])),
  blogUiState: createReducer(Map<string, unknown>({ pickPeople: 1, timeSelect: new Date().toISOString() }), {}),
  settingProfile: createReducer(Map<string, unknown>({ settings: Map() }), {}),
  save_ui: createReducer(Map<string, unknown>({ visibleCreate: false }), {}),
};
