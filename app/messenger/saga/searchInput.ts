import { put, select } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import { nextStart } from '../../base/sagas';
import type { PersistentMap, ResultAction, RootState } from '../../base/types';
import { companyUserUiAction } from '../../organisation/actions';
import { getCompanyId } from '../../session/selectors';
import { getMeId } from '../../session/selectors/me';
import { isThreadPage } from '../actions/results';
import { threadUINew } from '../actions/threadUINew';
import { groupListKey, userThreadIdsSelector } from '../selectors/userThreads';

const ALL = { limit: 10000, type: 'group' };

/** A search looks through what this client holds, so the people and the groups are loaded when one opens. */
export const watchFocusSearchInput = watchEach('SEARCH_THREAD_GET_USER', function* () {
  const state: RootState = yield select();
  const [meId, companyId] = [getMeId(state), getCompanyId(state)];
  if (companyId) yield put(companyUserUiAction.getList(companyId));
  yield put(threadUINew.getList(meId, 'NEWER', undefined, groupListKey(meId), ALL, { readsAnew: true }));
});

type Page = ResultAction<unknown, { limit?: number; maxscore?: number } | undefined>;

/** Reads on until all groups are there. */
export const watchGroupsFound = watchEach<Page>(isThreadPage, function* ({ original: { payload, condition } }) {
  if (payload?.limit !== ALL.limit) return;
  const state: RootState = yield select();
  const [meId, listKey] = [condition.parentId!, condition.searchKey!];
  const groups = userThreadIdsSelector.getSelf(state).get(listKey) as PersistentMap | undefined;
  if (nextStart(groups, payload.maxscore || undefined) && groups!.get('countOlder') !== 0) yield put(threadUINew.getList(meId, 'OLDER', undefined, listKey, ALL));
});
