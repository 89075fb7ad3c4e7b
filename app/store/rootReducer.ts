import { chainReducers, combineReducers } from '../base/reducer';
import { unconfirmedReducer } from '../base/unconfirmed';
import { openWishesReducer } from '../base/wishes';
import { coronaReducers } from '../corona/reducer';
import { feedReducers } from '../feed/reducer';
import { mapReducers } from '../managerment/reducer';
import { attachmentReducer, hasAttachmentReducer } from '../files/reducer';
import * as messenger from '../messenger/reducer';
import { organisationReducers } from '../organisation/reducer';
import * as session from '../session/reducer';
import { generalReducer } from './generalReducer';

/** All client state: one reducer for each root key. */
export const rootReducer = chainReducers(
  combineReducers({
    auth: session.authReducer,
    meId: session.meIdReducer,
    current: session.currentRootReducer,
    configProfile: session.configProfileReducer,
    globalUi: session.globalUiReducer,
    threads: messenger.threadsReducer,
    messages: messenger.messagesReducer,
    threadMessageIds: messenger.threadMessageIdsReducer,
    threadUserIds: messenger.threadUserIdsReducer,
    userThreadIds: messenger.userThreadIdsReducer,
    messengerApp: messenger.messengerAppReducer,
    uiState: messenger.uiStateReducer,
    Attachment: attachmentReducer,
    HasAttachment: hasAttachmentReducer,
    Unconfirmed: unconfirmedReducer,
    OpenWishes: openWishesReducer,
    ...organisationReducers,
    ...feedReducers,
    ...coronaReducers,
    ...mapReducers,
  }),
  generalReducer,
);
