import { put, select } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import type { ResultAction, RootState } from '../../base/types';
import { usersSelector } from '../../organisation/selectors/users';
import { searchUserIds } from '../../organisation/selectors/userSearch';
import { getLimitThread } from '../../session/selectors';
import { getMeId } from '../../session/selectors/me';
import { newDirectThreadsPayload } from '../actions/payloads';
import { isGetThreadListSuccess } from '../actions/results';
import { threadUINew } from '../actions/threadUINew';
import { partnerIdOf } from '../ids';
import { threadsSelector } from '../selectors/threads';
import { userThreadIdsSelector } from '../selectors/userThreads';

type Page = ResultAction<{ status?: number } | undefined, { type?: string } | undefined>;

/** Fills the list of conversations with people of the company where it has come to its end, and is short. */
export const watchCreateThreadTmp = watchEach<Page>(isGetThreadListSuccess, function* ({ payload, original }) {
  // Each search reads the groups to their end, which says nothing about the other conversations.
  if (payload?.status !== 204 || original.payload?.type === 'group') return;
  const state: RootState = yield select();
  const meId = getMeId(state);
  const size = userThreadIdsSelector.getItemIds(state, meId).size;
  // That there are no newer threads tells nothing of the older ones, which may be with the very same people.
  const isWhole = original.condition.getType !== 'NEWER' || userThreadIdsSelector.getInfo(state, meId, 'older204');
  const limit = getLimitThread(state);
  const missing = size === 0 ? limit : limit - size + 2;
  if (missing <= 0 || !isWhole) return;

  const known = threadsSelector.getAll(state).keySeq().map(partnerIdOf).toOrderedSet();
  const userIds = searchUserIds(state, '', known, missing);
  if (userIds.isEmpty()) return;
  const names = usersSelector.getFullNames(state, userIds).map((name) => name ?? '');
  const added = newDirectThreadsPayload(meId, userIds.toList(), names, 'chat', true);
  const { userThreadIds, threadUserIds, threadMessageIds, threads, messages } = added;
  yield put(threadUINew.addThread(meId, userThreadIds, threadUserIds, threadMessageIds, threads, messages, true));
});
