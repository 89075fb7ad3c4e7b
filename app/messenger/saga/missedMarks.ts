import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { arrived } from '../../base/mqttActions';
import { stateKeys } from '../../base/stateKeys';
import type { ApiResult, Id, RootState } from '../../base/types';
import { getMeId } from '../../session/selectors/me';
import { messageUI } from '../actions/messageUI';
import { threadsResource } from '../api';
import { newestMessages } from '../selectors/newest';
import { threadUserIdsSelector } from '../selectors/threadMembers';
import { getOpenThreadIds } from './onScreen';

interface Times {
  lastReceived?: number;
  lastRead?: number;
}

interface LatestThreads {
  threadUserIds?: Record<Id, { items?: Record<Id, { data?: Times }> }>;
  /** The latest message of each. */
  threadMessageIds?: Record<Id, { itemIds?: Id[] } | undefined>;
  messages?: Record<Id, { data: { createdDate: number } } | undefined>;
}

const { getLastRead, getLastReceived, getItemIds } = threadUserIdsSelector;

/**
 * Nobody writes when they only read, so that newer pages say nothing of it. What has been read since `before`, by
 * others or by the user elsewhere, is told as if it came over the channel now.
 */
export function* doTellMissedMarks(before: RootState): SagaIterator {
  const { getList } = threadsResource;
  const { response }: ApiResult<LatestThreads> = yield call([threadsResource, getList], getMeId(before), undefined, 'FIRST', { limit: 30 });
  for (const [threadId, { items = {} }] of Object.entries(response?.threadUserIds ?? {})) {
    for (const userId of getItemIds(before, threadId)) {
      const { lastReceived = 0, lastRead = 0 } = items[userId]?.data ?? {};
      // Who has read a message has received it too.
      const known = Math.max(lastRead, getLastReceived(before, threadId, userId) ?? 0);
      if (lastReceived > known) yield* tell(threadId, userId, { lastReceived });
      if (lastRead > (getLastRead(before, threadId, userId) ?? 0)) yield* tell(threadId, userId, { lastRead });
    }
    // The list of conversations would go on showing a latest message that was taken back.
    const latest = response?.messages?.[response.threadMessageIds?.[threadId]?.itemIds?.[0] ?? '']?.data.createdDate;
    const held = newestMessages(before, threadId).next().value?.get('data').get('createdDate') ?? 0;
    if (latest && held > latest && !getOpenThreadIds().has(threadId)) {
      yield put(messageUI.getList(threadId, 'FIRST', undefined, undefined, {}, { forceGet: true }));
    }
  }
}

function* tell(parentId: Id, childId: Id, body: Times): SagaIterator {
  const { threadUserIds: edgeType } = stateKeys;
  const from = { destinationName: '', topic: '', qos: 0 };
  yield put(arrived({ method: 'PUT', parentType: 'thread', parentId, edgeType, childType: 'User', childId, body, ...from }));
}
