import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { logFailure } from '../../base/logFailure';
import type { StoreAction } from '../../base/types';
import { WEATHER, type WeatherPlace, type WeatherQuestion } from '../actions';
import { getCurrentWeather, getDailyForecast } from '../api';

const answer = (type: string, request: (place: WeatherPlace) => Promise<unknown>) =>
  watchEach(type, function* ask({ payload }: StoreAction<WeatherQuestion>): SagaIterator {
    let found: unknown;
    try {
      found = yield call(request, payload);
    } catch (error) {
      logFailure('Weather', error);
    }
    yield call(tell, payload.onAnswer, found);
  });

export const WeatherSaga = startWatchers(answer(WEATHER.GET_CURRENT, getCurrentWeather), answer(WEATHER.GET_DAILY, getDailyForecast));
