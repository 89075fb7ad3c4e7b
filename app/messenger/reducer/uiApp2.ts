import { Map, OrderedSet } from 'immutable';
import { convert } from '../../base/persistent';
import { createReducer, type Handler } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { THREAD_TABS } from '../actions/tags';
import { UI } from '../actions/uiApp2Actions';

const initial: PersistentMap = Map<string, unknown>({
  searchKey: '',
  tag: Map({
    itemIds: OrderedSet(THREAD_TABS.map(({ id }) => id)),
    items: Map(THREAD_TABS.map((tab) => [tab.id, Map(tab)])),
  }),
  statusPress: false,
  statusThreadIdTmp: false,
  fileTmp: Map(),
  numberUserForThread: 0,
  selectedTab: Map({ all: '', group: '', department: '' }),
  currentTab: 'all',
  showKeyBoardExtend: false,
  turnOffNotify: Map(),
});

const LIST_MODES = ['', 'group'];
const MODE_TABS = ['1', '2'];

const set =
  (field: string, member: string): Handler<PersistentMap> =>
  (state, { payload }) =>
    state.set(field, payload[member]);

export const uiApp2Reducer = createReducer(initial, {
  [UI.UPDATE_SEARCH_KEY]: (state, { payload: { searchKey } }) =>
    LIST_MODES.includes(searchKey) ? state.set('searchKey', searchKey) : state,
  [UI.UPDATE_TAG_SELECTED]: (state, { payload: { tagId } }) =>
    MODE_TABS.includes(tagId)
      ? state.updateIn(['tag', 'items'], (tabs) =>
          (tabs as PersistentMap).map((tab: PersistentMap, id) => tab.set('activeTag', id === tagId)),
        )
      : state,
  [UI.UPDATE_STATUS_PRESS]: set('statusPress', 'status'),
  [UI.UPDATE_STATUS_THREAD_TMP]: set('statusThreadIdTmp', 'status'),
  [UI.UPDATE_FILES_TMP]: (state, { payload }) => state.setIn(['fileTmp', payload.threadId], convert(payload.files, undefined, true)),
  [UI.UPDATE_NUMBER_USER]: set('numberUserForThread', 'number'),
  [UI.UPDATE_SELECTED_TAB]: (state, { payload }) => state.setIn(['selectedTab', payload.tab], payload.threadId),
  [UI.UPDATE_BACK_KEYBOARD_EXTEND]: set('showKeyBoardExtend', 'value'),
  [UI.UPDATE_LIST_NOTIFYCATION]: (state, { payload }) =>
    state.setIn(['turnOffNotify', payload.threadId, 'timestamp'], payload.timestamp),
  [UI.REMOVE_ITEM_LIST_NOTIFYCATION]: (state, { payload: threadId }) => state.deleteIn(['turnOffNotify', threadId]),
});
