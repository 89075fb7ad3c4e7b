import { call, put, select } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import { storage } from '../../base/storage';
import type { Id, RootState, StoreAction } from '../../base/types';
import { ui, UI, type Selection } from '../actions/uiAppActions';
import { deleteBackwards, insertMention } from '../draftEdits';
import { getSelection, getThreadMessageTmp } from '../selectors/uiApp';

const HISTORY = 'historyIcons';
let history: string[] | undefined;

/** Remembers which emoji were used, the latest new one first. */
export const watchAddIcon = watchEach<StoreAction<{ icon: string }>>(UI.ADD_MESSENGE_ICON, function* ({ payload: { icon } }) {
  if (!history) {
    const stored: string | undefined = yield call(storage.get, HISTORY);
    // Another pick may have been quicker.
    history ??= stored ? stored.split(',') : [];
  }
  if (!history.includes(icon)) history = [icon, ...history];
  yield call(storage.set, HISTORY, history.join(','));
  yield put(ui.updateEmotionHistory(history));
});

function readDraft(state: RootState, threadId: Id) {
  const selection = getSelection(state, threadId)?.toObject() as Selection | undefined;
  return {
    text: getThreadMessageTmp(state, threadId)?.get('content') ?? '',
    selection: selection ?? { start: 0, end: 0 },
  };
}

export const watchAddMention = watchEach<StoreAction<{ threadId: Id; mention: string }>>(
  UI.ADD_MESSENGER_MENTION,
  function* ({ payload: { threadId, mention } }) {
    const { text, selection } = readDraft(yield select(), threadId);
    const changed = insertMention(text, selection, mention);
    if (changed !== undefined) yield put(ui.addThreadMessageTmp(threadId, changed));
  },
);

export const watchDeleteMessageTmp = watchEach<StoreAction<{ threadId: Id }>>(
  UI.ON_PRESS_DELETE,
  function* ({ payload: { threadId } }) {
    const draft = readDraft(yield select(), threadId);
    if (!draft.text) return;
    const { text, cursor } = deleteBackwards(draft.text, draft.selection);
    yield put(ui.addThreadMessageTmp(threadId, text));
    yield put(ui.updateSelection(threadId, { start: cursor, end: cursor }));
  },
);
