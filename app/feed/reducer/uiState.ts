import { Map } from 'immutable';
import { convert } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { UISTATE } from '../actions/uiState';

/** Several groups can be written to at once; their text is then kept under all of their ids. */
const groupKey = (groupIds: Iterable<string>) => [...groupIds].join(',');

export const homeUiStateReducer = createReducer<PersistentMap>(Map(), {
  [UISTATE.UPDATE_NAVIGATION_SELECTED]: (state, { payload }) => state.set('navigationId', payload.id),
  [UISTATE.UPDATE_LAST_VISITTED]: (state, { payload }) => state.set('lastGroupVisited', payload.groupId),
  [UISTATE.UPDATE_ENTRY_EDIT]: (state, { payload: { parentId, entryId } }) =>
    state.merge({ parentIdEdit: parentId, entryIdEdit: entryId }),
  [UISTATE.UPDATE_ENTRY_PIN]: (state, { payload: { parentId, entryId } }) =>
    state.merge({ parentIdPin: parentId, entryIdPin: entryId }),
  [UISTATE.SHOW_SAVED]: (state, { payload }) => state.set('saved', Map(payload)),
  [UISTATE.UPDATE_TYPING_ENTRY]: (state, { payload: { groupIds, data } }) =>
    state.setIn(['entryTyping', groupKey(groupIds)], Map({ data: convert(data) })),
  [UISTATE.DELETE_TYPING_ENTRY]: (state, { payload }) => state.deleteIn(['entryTyping', payload.groupId]),
});
