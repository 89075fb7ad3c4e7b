import type { Action } from 'redux';
import { put, select, take } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import type { Id, ResultAction, RootState, StoreAction } from '../../base/types';
import { MESSAGE_UI, messageUI } from '../actions/messageUI';
import { isGetMessageListSuccessAfter } from '../actions/results';
import { threadMessageIdsSelector } from '../selectors/messages';

const isPageFailure = resultOf(OBJECT_API.GET_LIST.FAILURE, 'messageUI.getList');

const isAnswerTo = (request: StoreAction) => (action: Action) =>
  (isGetMessageListSuccessAfter(action) || isPageFailure(action)) && (action as ResultAction).original === request;

/** Loads older pages until the quoted message is there. A page around it alone would leave a gap that nobody can see. */
export const watchClickQuote = watchEach<StoreAction<{ threadId: Id; id: Id }>>(
  MESSAGE_UI.CLICK_QUOTE,
  function* ({ payload: { threadId, id }, condition }) {
    let held = -1;
    for (;;) {
      const state: RootState = yield select();
      const ids = threadMessageIdsSelector.getItemIds(state, threadId);
      const isWhole = threadMessageIdsSelector.getInfo(state, threadId, 'older204') === true;
      if (ids.has(id) || isWhole || ids.size === held) return condition.fetchIsFinished?.();
      held = ids.size;
      // Another page of the conversation that is on its way must not stand in for this one.
      const request = messageUI.getList(threadId, 'OLDER', undefined, undefined, { limit: 100 }, { forceGet: true });
      yield put(request);
      yield take(isAnswerTo(request));
    }
  },
);
