import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';
import { EDGE_API } from '../../base/actions';
import { edgeActions } from '../../base/edgeActions';
import { watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { stateKeys } from '../../base/stateKeys';
import type { Id, ResultAction, StoreAction } from '../../base/types';
import { showToast } from '../../platform/toast';
import { ENTRY_ACTION, ENTRY_UI, SAVE_UI_ACTION, entry, entryUiAction } from '../actions';

type Follow = StoreAction<{ meId?: Id; parentId: Id; entryId: Id; isFollow: boolean }>;

/** The change of state has the same type as the wish for it, and names no user. */
const isWish = (action: Action) => action.type === ENTRY_UI.FOLLOW && Boolean((action as Follow).payload.meId);

export const watchFollow = watchEach(isWish, function* follow({ payload }: Follow) {
  const { meId, parentId, entryId, isFollow } = payload;
  yield put(isFollow ? entryUiAction.follow(meId!, entryId) : entryUiAction.unFollow(meId!, entryId));
  yield put(entry.follow(parentId, entryId, isFollow));
});

const isRefused = (actionKey: string) => {
  const tests = [EDGE_API.POST.FAILURE, EDGE_API.DELETE.FAILURE].map((type) => resultOf(type, actionKey));
  return (action: Action) => tests.some((test) => test(action));
};

/** What the server refuses goes back to what it was. */
export const watchFollowRefused = watchEach(isRefused(ENTRY_ACTION.FOLLOW), function* goBack({ type, original }: ResultAction) {
  const { parentId, id } = original.condition;
  const wasFollow = type === EDGE_API.POST.FAILURE;
  yield put(entry.follow(parentId!, id!, !wasFollow));
  if (wasFollow) yield put(edgeActions.remove(parentId, id!, stateKeys.HasEntry));
  yield call(showToast, 'Đã có lỗi xảy ra');
});

const isSaveRefused = [isRefused(SAVE_UI_ACTION.ADD), isRefused(SAVE_UI_ACTION.REMOVE)];

export const watchSaveRefused = watchEach(isSaveRefused, function* goBack({ type, original }: ResultAction) {
  const { parentId, id } = original.condition;
  if (type === EDGE_API.POST.FAILURE) yield put(edgeActions.remove(parentId, id!, stateKeys.HasSaves));
  yield call(showToast, 'Đã có lỗi xảy ra');
});
