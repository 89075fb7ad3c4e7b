import { Map, OrderedSet } from 'immutable';
import { EDGE_ACTIONS } from '../../base/edgeActions';
import { isTemporaryId } from '../../base/edgeState';
import { convert } from '../../base/persistent';
import { createReducer, type Handler } from '../../base/reducer';
import type { Id, PersistentMap } from '../../base/types';
import { MESSAGE_LIST_STATE } from '../actions/messageListState';
import { ALL_TAB_TAG_ID } from '../actions/tags';
import { UI } from '../actions/uiAppActions';

/** What is remembered of the conversations beside their messages. Lists are ordered sets, as they come back from storage. */
const initial: PersistentMap = Map<string, unknown>({
  selectedThreadId: null,
  threadMessageTmp: Map(),
  selection: Map(),
  quote: Map(),
  colorSelected: Map(),
  emotion: OrderedSet(),
  audioSelected: null,
  holdStatus: false,
  audioPath: null,
  progress: 0,
  badgeThreadUnRead: OrderedSet(),
  tagSelectedId: ALL_TAB_TAG_ID,
  threadForwardMessageSuccess: OrderedSet(),
});

const setField =
  (field: string): Handler<PersistentMap> =>
  (state, { payload }) =>
    state.set(field, payload[field]);

const forThread =
  (field: string, entry: (payload: Record<string, unknown>) => unknown): Handler<PersistentMap> =>
  (state, { payload }) =>
    state.setIn([field, payload.threadId], convert(entry(payload)));

const forgetForThread =
  (field: string): Handler<PersistentMap> =>
  (state, { payload }) =>
    state.deleteIn([field, payload.threadId]);

/** An answer would bring back to all what was taken back. Without a place it is gone from wherever it was. */
function forgetQuoted(state: PersistentMap, place: Id | undefined, id: Id) {
  const quotes = state.get('quote') as PersistentMap | undefined;
  const found = quotes?.findKey((quote, at) => (place ?? at) === at && (quote as PersistentMap).getIn(['message', 'data', 'id']) === id);
  return found === undefined ? state : state.deleteIn(['quote', found]);
}

const idsIn = (state: PersistentMap, field: string) => OrderedSet(state.get(field) as Iterable<Id>);

export const uiAppReducer = createReducer(initial, {
  [UI.UPDATE_THREAD_SELECTED]: (state, { payload: { threadId } }) =>
    typeof threadId === 'string' ? state.set('selectedThreadId', threadId) : state,
  [UI.ADD_THREAD_MESSAGE_TMP]: forThread('threadMessageTmp', ({ content, attachments, marks }) =>
    ({ content, ...(attachments ? { attachment: attachments } : {}), ...(marks ? { marks } : {}) }),
  ),
  [UI.REMOVE_THREAD_MESSAGE_TMP]: forgetForThread('threadMessageTmp'),
  [UI.UPDATE_SELECTION]: (state, action) =>
    action.payload.selection ? forThread('selection', ({ selection }) => selection)(state, action) : state,
  [UI.ADD_REPLY_MESSAGE_THREAD]: forThread('quote', ({ message }) => ({ message })),
  [UI.REMOVE_REPLY_MESSAGE_THREAD]: forgetForThread('quote'),
  [MESSAGE_LIST_STATE.DELETE_MESSAGE]: (state, { payload: { threadId, messageId } }) => forgetQuoted(state, threadId, messageId),
  // Comments have answers, too. An offline id leaves its list when the server gives another.
  [EDGE_ACTIONS.REMOVE]: (state, { payload: { parentId, id } }) => (isTemporaryId(id) ? state : forgetQuoted(state, parentId, id)),
  [UI.UPDATE_COLOR_THREAD]: forThread('colorSelected', ({ color }) => ({ color })),
  [UI.UPDATE_EMOTION_HISTORY]: (state, { payload }) => state.set('emotion', OrderedSet(payload.emotion)),
  [UI.UPDATE_AUDIO_SELECTED]: setField('audioSelected'),
  [UI.UPDATE_HOLD_STATUS]: setField('holdStatus'),
  [UI.UPDATE_AUDIO_PATH]: setField('audioPath'),
  [UI.UPDATE_PROGRESS]: setField('progress'),
  [UI.ADD_BADGE_THREAD_UNREAD]: (state, { payload }) =>
    state.set('badgeThreadUnRead', OrderedSet([payload.threadId as Id]).union(idsIn(state, 'badgeThreadUnRead'))),
  [UI.ADD_THREAD_FORWARD_MESSAGE_SUCCESS]: (state, { payload }) =>
    state.set('threadForwardMessageSuccess', idsIn(state, 'threadForwardMessageSuccess').add(payload.threadId)),
});
