import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import type { Reducer } from '../../base/reducer';
import { audienceReducers } from './audience';
import { collectionReducers } from './collections';
import { notificationReducers } from './notifications';
import { pageReducers } from './pages';
import { settingProfileReducer } from './pageSettings';

const OBJECT_KEYS = [
  'Comment', 'Entry', 'FollowEntry', 'Tag', 'HomeEntry', 'HomeCategory', 'Parent',
];
const EDGE_KEYS = [
  'HasCover', 'ReactionTypes', 'ReactionAll', 'ReactionAngry', 'ReactionHaha', 'ReactionLike', 'ReactionLove',
  'ReactionSad', 'ReactionThankful', 'ReactionWow', 'HasComment', 'HasEntry', 'InFeed', 'HasTag',
  'HasPin', 'HasVersion', 'HasSeen', 'HasUnapprovalStatus',
  'HasHomeEntries', 'HasHomeCategories', 'HasDistributor', 'HasSaves',
];

/** The root keys of this feature. */
export const feedReducers: Record<string, Reducer> = {
  ...Object.fromEntries(OBJECT_KEYS.map((key) => [key, createObjectKeyReducer(key)])),
  ...Object.fromEntries(EDGE_KEYS.map((key) => [key, createEdgeKeyReducer(key)])),
  ...notificationReducers,
  ...collectionReducers,
  ...audienceReducers,
  ...pageReducers,
  settingProfile: settingProfileReducer,
};
