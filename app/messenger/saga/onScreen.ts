import { put } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import type { Id, RootState, StoreAction } from '../../base/types';
import { getAppState, getTabFocus } from '../../session/selectors';
import { MESSAGE_UI } from '../actions/messageUI';
import { UI, ui } from '../actions/uiAppActions';

type Selection = StoreAction<{ threadId?: Id }>;

/** The thread whose conversation a screen has opened in this run. */
let shown: Id = '';
/** The threads that have a conversation open, be it beside or below that one. */
const open = new Set<Id>();

/** Only what is on screen counts as read, and raises no notification. */
export const isConversationOnScreen = (state: RootState, threadId: Id) =>
  threadId === shown && getTabFocus(state) === 'messenger' && getAppState(state) === 'active';

export const getShownThreadId = () => shown;
export const getOpenThreadIds = (): ReadonlySet<Id> => open;

export const watchShownConversation = watchEach<Selection>(UI.UPDATE_THREAD_SELECTED, function* ({ payload }) {
  shown = payload.threadId ?? shown;
  if (shown) open.add(shown);
});

export const watchClosedConversation = watchEach<Selection>(MESSAGE_UI.CLEAR, function* ({ payload }) {
  open.delete(payload.threadId ?? '');
});

/** The selection is stored with the rest of the state, but a new run shows no conversation yet. */
export const watchRestoredSelection = watchEach('PERSIST_RESTORE', function* () {
  yield put(ui.updateThreadSelected(shown));
});
