import { isCollection } from 'immutable';
import { call, put } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach, watchInTurn } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { StoreAction } from '../../base/types';
import { askAgain } from '../../base/untilReachable';
import { CONFIG_PROFILE_API, CONFIG_PROFILE_UI, configProfile, configProfileApi } from '../../session/actions';
import { getConfigProfile, getSignedInId } from '../../session/selectors';
import { configProfileResource } from '../api';

export const getApi = () => configProfileResource.get({});
export const putApi = (body: object) => configProfileResource.put({}, body);

export const watchGetConfigProfile = watchInTurn(CONFIG_PROFILE_UI.GET, function* loadSettings(intent: StoreAction) {
  if (yield* read(getSignedInId)) yield call(fetchEntity, configProfileApi.get, getApi, intent);
});

export const watchGetConfigProfileSuccess = watchEach(
  CONFIG_PROFILE_API.GET.SUCCESS,
  function* takeSettings({ payload }: StoreAction) {
    yield put(configProfile.update(payload));
  },
);

/** Nothing else asks for them in this run, and people would go by names that the user hasn't chosen. */
const watchGetConfigProfileFailure = askAgain(CONFIG_PROFILE_API.GET.FAILURE);

interface Saving {
  value: unknown;
  configName: string;
  isGetState?: boolean;
}

/** Sends one setting and leaves the others alone. */
export const watchPutConfigProfile = watchInTurn(
  CONFIG_PROFILE_UI.PUT,
  function* saveSetting(intent: StoreAction<Saving>) {
    const { value, configName, isGetState } = intent.payload;
    const held = (yield* read(getConfigProfile)).get(configName) as unknown;
    const sent = value || !isGetState ? value : isCollection(held) ? held.toJS() : held;
    yield call(fetchEntity, configProfileApi.update, putApi, intent, { configProfile: { [configName]: sent } });
  },
);

export const configProfileSaga = startWatchers(
  watchGetConfigProfile,
  watchGetConfigProfileSuccess,
  watchGetConfigProfileFailure,
  watchPutConfigProfile,
);
