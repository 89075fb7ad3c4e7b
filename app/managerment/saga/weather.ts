import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { logFailure } from '../../base/logFailure';
import type { StoreAction } from '../../base/types';
import { WEATHER, type WeatherQuestion } from '../actions';
import { getCurrentWeather } from '../api';

const watchCurrent = watchEach(WEATHER.GET_CURRENT, function* ask({ payload }: StoreAction<WeatherQuestion<unknown>>): SagaIterator {
  try {
    yield call(tell, payload.onAnswer, yield call(getCurrentWeather, payload));
  } catch (error) {
    logFailure('Weather', error);
  }
});

export const WeatherSaga = startWatchers(watchCurrent);
