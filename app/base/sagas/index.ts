import { startWatchers } from '../keepAlive';
import { watchDeleteObject, watchDeleteObjectSuccess, watchPatchObject } from './changeObject';
import { watchDeleteEdge, watchDeleteEdgeSuccess } from './deleteEdge';
import { watchObjectDisplay } from './objectDisplay';
import { watchPostListEdge, watchPostListEdgeSuccess, watchPutListEdge, watchPutListEdgeSuccess } from './edgeLists';
import { watchGetEdge, watchGetEdgeSuccess, watchPatchEdge, watchPostEdge, watchPutEdge } from './edges';
import { watchGetList, watchGetListSuccess } from './getList';
import { watchGetObject, watchGetObjectSuccess } from './getObject';
import { watchPostObject, watchPostObjectSuccess } from './postObject';
import { watchPutObject, watchPutObjectSuccess } from './putObject';
import { takeBackOnceNamed, watchDeleted, watchReachable, watchRestored } from './takeBack';
import { watchAnswers, watchRestoredWishes } from './wishes';

/** Serves the generic object and edge intents of every feature. */
export const BaseSaga = startWatchers(
  watchGetList,
  watchGetListSuccess,
  watchGetObject,
  watchGetObjectSuccess,
  watchObjectDisplay,
  watchPostObject,
  watchPostObjectSuccess,
  watchPutObject,
  watchPutObjectSuccess,
  watchPatchObject,
  watchDeleteObject,
  watchDeleteObjectSuccess,
  watchGetEdge,
  watchGetEdgeSuccess,
  watchPostEdge,
  watchPutEdge,
  watchPatchEdge,
  watchDeleteEdge,
  watchDeleteEdgeSuccess,
  watchPutListEdge,
  watchPutListEdgeSuccess,
  watchPostListEdge,
  watchPostListEdgeSuccess,
  watchDeleted,
  takeBackOnceNamed,
  watchReachable,
  watchRestored,
  watchAnswers,
  watchRestoredWishes,
);

export { OBJECT_DELETE } from './changeObject';
export { objectRenderCounter } from './objectDisplay';
export { EDGE_PUT_LIST } from './edgeLists';
export { OBJECT_GET_LIST, isEqualSearchParams } from './getList';
export { OBJECT_GET } from './getObject';
export { findMissedDeletions } from './missedDeletions';
export { mayHaveNewer, nextStart } from './nextPages';
export { noteAsked, stateWhenAsked } from './bringUpToDate';
export { OBJECT_POST } from './postObject';
export { findReceipt } from './takeBack';
