import { chainReducers, combineReducers } from '../base/reducer';
import { coronaReducers } from '../corona/reducer';
import { feedReducers } from '../feed/reducer';
import { mapReducers } from '../managerment/reducer';
import * as messenger from '../messenger/reducer';
import { organisationReducers } from '../organisation/reducer';
import * as shell from '../shell/reducer';
import { generalReducer } from './generalReducer';

/** All client state: one reducer for each root key. */
export const rootReducer = chainReducers(
  combineReducers({
    auth: shell.authReducer,
    meId: shell.meIdReducer,
    current: shell.currentRootReducer,
    configProfile: shell.configProfileReducer,
    globalUi: shell.globalUiReducer,
    threads: messenger.threadsReducer,
    messages: messenger.messagesReducer,
    threadMessageIds: messenger.threadMessageIdsReducer,
    threadUserIds: messenger.threadUserIdsReducer,
    userThreadIds: messenger.userThreadIdsReducer,
    messengerApp: messenger.messengerAppReducer,
    uiState: messenger.uiStateReducer,
    ...organisationReducers,
    ...feedReducers,
    ...coronaReducers,
    ...mapReducers,
  }),
  generalReducer,
);
