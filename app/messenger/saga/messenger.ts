import { startWatchers } from '../../base/keepAlive';
import { watchMqttMessage } from './notifications';
import { watchRestoredSelection, watchShownConversation } from './onScreen';

/** Starts everything that the messenger does by itself. */
export const GetMessengerSaga = startWatchers(watchShownConversation, watchRestoredSelection, watchMqttMessage);
