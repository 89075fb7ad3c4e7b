import { combineReducers } from '../../base/reducer';
import { messageListReducer } from './messageList';
import { messageStatusReducer } from './messageStatus';
import { turnOffPopUpReducer } from './timeTurnOff';
import { uiAppReducer } from './uiApp';
import { uiApp2Reducer } from './uiApp2';

/** Everything about conversations that isn't a record of the server. */
export const messengerAppReducer = combineReducers({
  uiApp: uiAppReducer,
  uiApp2: uiApp2Reducer,
  stateMessageList: messageListReducer,
  stateMessageStatus: messageStatusReducer,
  turnOffPopUp: turnOffPopUpReducer,
});

/** The same state under the root key where other features look for it. */
export const uiStateReducer = uiApp2Reducer;
