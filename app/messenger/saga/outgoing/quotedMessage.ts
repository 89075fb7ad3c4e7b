import type { Action } from 'redux';
import { put, select, take } from 'redux-saga/effects';
import { OBJECT_API } from '../../../base/actions';
import { watchEach } from '../../../base/keepAlive';
import { resultOf } from '../../../base/resultOf';
import type { Id, ResultAction, RootState, StoreAction } from '../../../base/types';
import { MESSAGE_UI, messageUI } from '../../actions/messageUI';
import { isGetMessageListSuccessAfter } from '../../actions/results';
import { quotedData } from '../../quotes';
import { messagesSelector, threadMessageIdsSelector } from '../../selectors/messages';

const isPageFailure = resultOf(OBJECT_API.GET_LIST.FAILURE, 'messageUI.getList');

const isAnswer = (action: Action): action is ResultAction => isGetMessageListSuccessAfter(action) || isPageFailure(action);

/** When the quoted message was written, as one that quotes it says. */
function timeOfQuoted(state: RootState, threadId: Id, id: Id): number {
  for (const listed of threadMessageIdsSelector.getItemIds(state, threadId)) {
    const data = messagesSelector.get(state, listed)?.get('data');
    const quoted = data && quotedData(data);
    if (quoted?.get('id') === id) return Number(quoted.get('createdDate')) || 0;
  }
  return 0;
}

/** Loads older pages until the quoted message is there. A page around it alone would leave a gap that nobody can see. */
export const watchClickQuote = watchEach<StoreAction<{ threadId: Id; id: Id }>>(
  MESSAGE_UI.CLICK_QUOTE,
  function* ({ payload: { threadId, id }, condition }) {
    const time = timeOfQuoted(yield select(), threadId, id);
    let held = -1;
    for (;;) {
      const state: RootState = yield select();
      const ids = threadMessageIdsSelector.getItemIds(state, threadId);
      const isWhole = threadMessageIdsSelector.getInfo(state, threadId, 'older204') === true;
      // A deleted message is nowhere: what is older than it need not be searched.
      const isPassed = (threadMessageIdsSelector.getMinScore(state, threadId) || Infinity) < time;
      if (ids.has(id) || isPassed || isWhole || ids.size === held) return condition.fetchIsFinished?.();
      held = ids.size;
      // Another page that is on its way must not stand in for this one, unless it is the first: of two first pages, the
      // later one would replace all that has been loaded since the other.
      const forceGet = Boolean(threadMessageIdsSelector.getMaxScore(state, threadId));
      const request = messageUI.getList(threadId, 'OLDER', undefined, undefined, { limit: 100 }, { forceGet });
      yield put(request);
      yield take((action: Action) =>
        isAnswer(action) && (forceGet ? action.original === request : action.original.condition.parentId === threadId));
    }
  },
);
