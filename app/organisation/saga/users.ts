import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { registerHandler } from '../../base/mqttHandlers';
import type { StoreAction } from '../../base/types';
import { AUTH_API, type Login } from '../../session/actions';
import { user } from '../actions';
import { isPresence, watchTakeUserOnlineData } from './presence';
import { watchAvatarAccepted, watchChangeAvatar, watchChangeCover, watchCoverAccepted } from './profileImages';

/** Signing in with an outside account tells of people, too. */
const watchSignedIn = watchEach(AUTH_API.DO_LOGIN_BY_GOOGLE.SUCCESS, function* addPeople({ payload }: StoreAction<Login>) {
  if (payload.userInfo.users) yield put(user.addList(payload.userInfo.users));
});

const watchUsers = startWatchers(
  watchSignedIn,
  watchTakeUserOnlineData,
  watchChangeAvatar,
  watchAvatarAccepted,
  watchCoverAccepted,
  watchChangeCover,
);

export function* UserSaga(): SagaIterator {
  registerHandler('PUT', isPresence);
  yield call(watchUsers);
}
