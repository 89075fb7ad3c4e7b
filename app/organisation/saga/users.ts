import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { startWatchers } from '../../base/keepAlive';
import { registerHandler } from '../../store/mqttRouter';
import { isPresence, watchTakeUserOnlineData } from './presence';
import { watchAvatarAccepted, watchChangeAvatar, watchChangeCover } from './profileImages';

const watchUsers = startWatchers(watchTakeUserOnlineData, watchChangeAvatar, watchAvatarAccepted, watchChangeCover);

export function* UserSaga(): SagaIterator {
  registerHandler('PUT', isPresence);
  yield call(watchUsers);
}
