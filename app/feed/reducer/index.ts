import { createEdgeKeyReducer } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import type { Reducer } from '../../base/reducer';
import { audienceReducers } from './audience';
import { collectionReducers } from './collections';
import { commentReducer, hasCommentReducer } from './comments';
import { entryReducers } from './entries';
import { listReducers } from './lists';
import { notificationReducers } from './notifications';
import { pageReducers } from './pages';
import { settingProfileReducer } from './pageSettings';
import { reactionReducers } from './reactions';
import { homeUiStateReducer } from './uiState';

const OBJECT_KEYS = ['HomeEntry', 'HomeCategory', 'Parent'];
const EDGE_KEYS = ['HasCover', 'Tagged', 'HasHomeEntries', 'HasHomeCategories', 'HasDistributor', 'HasSaves'];

/** The root keys of this feature. */
export const feedReducers: Record<string, Reducer> = {
  ...Object.fromEntries(OBJECT_KEYS.map((key) => [key, createObjectKeyReducer(key)])),
  ...Object.fromEntries(EDGE_KEYS.map((key) => [key, createEdgeKeyReducer(key)])),
  Comment: commentReducer,
  HasComment: hasCommentReducer,
  ...entryReducers,
  ...listReducers,
  ...reactionReducers,
  ...notificationReducers,
  ...collectionReducers,
  ...audienceReducers,
  ...pageReducers,
  homeApp_uiState: homeUiStateReducer,
  settingProfile: settingProfileReducer,
};
