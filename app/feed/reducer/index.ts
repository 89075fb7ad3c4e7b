import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import type { Reducer } from '../../base/reducer';
import { audienceReducers } from './audience';
import { collectionReducers } from './collections';
import * as entries from './entries';
import * as lists from './lists';
import { notificationReducers } from './notifications';
import { pageReducers } from './pages';
import { settingProfileReducer } from './pageSettings';
import { homeUiStateReducer } from './uiState';

const OBJECT_KEYS = ['Comment', 'HomeEntry', 'HomeCategory', 'Parent'];
const EDGE_KEYS = [
  'HasCover', 'ReactionTypes', 'ReactionAll', 'ReactionAngry', 'ReactionHaha', 'ReactionLike', 'ReactionLove',
  'ReactionSad', 'ReactionThankful', 'ReactionWow', 'HasComment', 'Tagged',
  'HasHomeEntries', 'HasHomeCategories', 'HasDistributor', 'HasSaves',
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
  ...notificationReducers,
  ...collectionReducers,
  ...audienceReducers,
  ...pageReducers,
  settingProfile: settingProfileReducer,
};
