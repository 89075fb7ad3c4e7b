import { Map, OrderedSet } from 'immutable';
import { createEdgeKeyReducer, itemIdsOf } from '../../base/edgeState';
import { createObjectKeyReducer } from '../../base/objectState';
import { createReducer } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { PersistentMap } from '../../base/types';
import { NOTIFY, USER_NOTIFY_ACTION } from '../actions/notifications';

export const notificationReducers = {
  [stateKeys.notifyIds]: createEdgeKeyReducer(
    stateKeys.notifyIds,
    createReducer<PersistentMap>(Map(), {
      [NOTIFY.ADD_ID]: (state, { payload }) =>
        state.updateIn([payload.notifyType, 'itemIds'], OrderedSet(), (ids) =>
          (ids as OrderedSet<unknown>).union(itemIdsOf(payload.notifyIds)),
        ),
    }),
  ),
  [stateKeys.notifys]: createObjectKeyReducer(
    stateKeys.notifys,
    createReducer<PersistentMap>(Map(), {
      [NOTIFY.MARK_READ_ALL]: (state) => state.map((record: PersistentMap) => record.setIn(['data', 'unread'], false)),
    }),
  ),
  [stateKeys.userNotifyTypes]: createEdgeKeyReducer(
    stateKeys.userNotifyTypes,
    createReducer<PersistentMap>(Map(), {
      [USER_NOTIFY_ACTION.RESET_NUMBER_UNREAD]: (state, { payload: { meId, ntfcType } }) =>
        state.setIn([meId, 'items', ntfcType, 'data', 'newCount'], 0),
    }),
  ),
};
