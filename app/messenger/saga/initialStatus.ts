import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { DecodedAnswer, Id, ResultAction, RootState } from '../../base/types';
import { log } from '../../platform/log';
import { getMeId } from '../../session/selectors/me';
import { messageStatus, type StatusType } from '../actions/messageStatus';
import { isGetMessageListSuccessAfter, isReadyForStartAConversation } from '../actions/results';
import { isFromPerson } from '../messageText';
import { getUserBySeenStatus } from '../selectors/messageStatus';
import { threadUserIdsSelector } from '../selectors/threadMembers';
import type { Messages } from '../types';
import { isWhole } from './arrived';

type Page = ResultAction<DecodedAnswer>;

/** The latest page that came before the members of its thread. */
let waiting: Page | undefined;

/** Works out what a page of messages says about delivery. */
export const watchInitStatusByStartAConversation = watchEach(
  [isGetMessageListSuccessAfter, isReadyForStartAConversation],
  function* (action): SagaIterator {
    const isPage = isGetMessageListSuccessAfter(action);
    const page = isPage ? (action as Page) : waiting;
    if (!page || page.payload?.status) return;
    const threadId = page.original.condition.parentId as Id;
    if (!isPage && (action.payload as { threadId: Id }).threadId !== threadId) return;
    waiting = undefined;
    yield call(placePage, threadId, page);
  },
);

function* placePage(threadId: Id, page: Page): SagaIterator {
  const { payload, original } = page;
  const messageIds = payload?.threadMessageIds?.getIn([threadId, 'itemIds']) as OrderedSet<Id> | undefined;
  if (!messageIds) {
    log.warn('statusSaga::watchReadyForStartAConversation: Server error - can tra ve 204');
    return;
  }
  const members = yield* read(threadUserIdsSelector.getItemIds, threadId);
  const isOlder = original.condition.getType === 'OLDER';
  if (members.isEmpty()) waiting = page;
  else yield call(doInitStatusMessage, threadId, members, messageIds, payload.messages as Messages, isOlder);
}

/** Goes from the newest message to the oldest, and stands each member at the first one that they have seen. */
export function* doInitStatusMessage(
  threadId: Id,
  members: OrderedSet<Id>,
  messageIds: OrderedSet<Id>,
  messages: Messages,
  excludeShownReaders = true,
): SagaIterator {
  const state: RootState = yield select();
  const meId = getMeId(state);
  const { getLastRead, getLastReceived } = threadUserIdsSelector;
  const others = members.delete(meId);
  const readTo = (userId: Id) => getLastRead(state, threadId, userId) ?? 0;
  const receivedTo = (userId: Id) => Math.max(readTo(userId), getLastReceived(state, threadId, userId) ?? 0);
  const furthestRead = others.map(readTo).max() ?? 0;
  const furthestReceived = others.map(receivedTo).max() ?? 0;

  let toPlace = excludeShownReaders ? others.subtract(getUserBySeenStatus(state, threadId)) : others;
  for (const id of messageIds) {
    const message = messages?.get(id);
    const data = message?.get('data');
    if (!message || !isWhole(data) || !isFromPerson(data)) continue;
    const [senderId, time] = [data.get('senderId'), data.get('createdDate')];
    const readers = toPlace.filter((userId) => userId === senderId || time <= readTo(userId));
    toPlace = toPlace.subtract(readers);
    let type: StatusType | undefined;
    if (!readers.isEmpty()) type = 'seen';
    // What the server lists it has, so an own message is never still being sent.
    else if (senderId === meId && time > furthestRead) type = time <= furthestReceived ? 'received' : 'server';
    if (type) yield put(messageStatus.addMessageStatus(threadId, message, type, readers, meId));
  }
}
