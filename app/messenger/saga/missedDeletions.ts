import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { edgeActions } from '../../base/edgeActions';
import { isTemporaryId } from '../../base/edgeState';
import { stateKeys } from '../../base/stateKeys';
import type { ApiResult, Id, RootState } from '../../base/types';
import { messageListState } from '../actions/messageListState';
import { messagesResource } from '../api';
import { messagesSelector, threadMessageIdsSelector } from '../selectors/messages';

interface LatestPage {
  status?: number;
  threadMessageIds?: Record<Id, { itemIds: Id[]; countOlder?: number } | undefined>;
  messages?: Record<Id, { data: { createdDate: number } } | undefined>;
}

/** Newer pages don't tell what was taken back while nobody listened: that is missing from the latest messages. */
export function* doForgetMissedDeletions(threadId: Id): SagaIterator {
  const state: RootState = yield select();
  const held = threadMessageIdsSelector.getItemIds(state, threadId).filterNot(isTemporaryId);
  if (held.isEmpty()) return;
  const { getList } = messagesResource;
  const limit = Math.min(held.size, 100);
  const { response }: ApiResult<LatestPage> = yield call([messagesResource, getList], threadId, undefined, 'FIRST', { limit });
  const page = response?.threadMessageIds?.[threadId];
  if (!page && response?.status !== 204) return;

  const ids = new Set(page?.itemIds);
  const oldest = page?.itemIds.at(-1) ?? '';
  const isWhole = !page || page.countOlder === 0;
  const since = isWhole ? 0 : (response?.messages?.[oldest]?.data.createdDate ?? Infinity);
  for (const id of held) {
    if (ids.has(id) || (messagesSelector.getTimestamp(state, id) ?? 0) <= since) continue;
    yield put(edgeActions.remove(threadId, id, stateKeys.threadMessageIds));
    yield put(messageListState.deleteMessage(threadId, '', id, '', ''));
  }
}
