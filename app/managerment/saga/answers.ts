import type { SagaIterator } from 'redux-saga';
import { call, retry } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { logFailure } from '../../base/logFailure';
import type { StoreAction } from '../../base/types';
import { TRANSLATION, WEATHER } from '../actions';
import { getCurrentWeather, getDailyForecast, translate } from '../api';

/** Until what got lost is asked for once more. */
const PAUSE = 4000;

interface Question {
  onAnswer: (answer?: never) => void;
}

/** Hands the answer to whoever asked; nothing when there is none. */
const answer = <Asked>(type: string, request: (asked: Asked) => Promise<unknown>) =>
  watchEach(type, function* ask({ payload }: StoreAction<Asked & Question>): SagaIterator {
    let found: unknown;
    try {
      found = yield retry(2, PAUSE, request, payload);
    } catch (error) {
      logFailure(type, error);
    }
    yield call(tell, payload.onAnswer, found);
  });

export const AnswerSaga = startWatchers(
  answer(WEATHER.GET_CURRENT, getCurrentWeather),
  answer(WEATHER.GET_DAILY, getDailyForecast),
  answer(TRANSLATION.TRANSLATE, translate),
);
