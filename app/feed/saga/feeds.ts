import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { generateUUID } from '../../base/generateUUID';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import type { Id, ResultAction, RootState, StoreAction } from '../../base/types';
import { sendWithFiles } from '../../files/saga';
import { getCompanyId, getMeId } from '../../session/selectors';
import { ADD_FEED, ENTRY_ACTION, INFEED, entryPayload, entryUiAction, inFeed } from '../actions';
import type { PostToFeeds } from '../actions/announcements';

/** Each group gets an entry of its own, under an id of its own; they share the upload of their files. */
const watchAdd = watchEach(ADD_FEED.ADD_FEED, function* postToAll({ payload }: StoreAction<PostToFeeds>): SagaIterator {
  const { parentIds, content, callbackOnSuccess, callbackOnFailure } = payload;
  const userId = yield* read(getMeId);
  const posts = [...parentIds].map((parentId, index) => {
    const offlineId = index === 0 ? content.offlineId : generateUUID();
    const entry = entryPayload(parentId, offlineId, content, { userId, extend: content.address });
    return entryUiAction.add(
      parentId, offlineId, entry, callbackOnSuccess, callbackOnFailure, ENTRY_ACTION.ADD_FEED, false, content.fromMobile,
    );
  });
  yield call(sendWithFiles, ...posts);
});

const watchDeleted = watchEach(
  resultOf(OBJECT_API.DELETE.SUCCESS, ENTRY_ACTION.DELETE),
  function* removeFromFeed({ original: { condition } }: ResultAction): SagaIterator {
    const state: RootState = yield select();
    const [meId, companyId] = [getMeId(state), getCompanyId(state)];
    yield put(inFeed.removeFeed(`${meId}_${companyId}`, condition.id!, meId, companyId));
  },
);

const watchRemove = watchEach(INFEED.REMOVE, function* remove({ payload }: StoreAction<{ parentId: Id; entryId: Id }>) {
  yield put(entryUiAction.remove(payload.parentId, payload.entryId, ENTRY_ACTION.REMOVE_FEED));
});

export const InFeedSaga = startWatchers(watchAdd, watchDeleted, watchRemove);
