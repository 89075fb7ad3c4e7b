import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { logFailure } from '../../base/logFailure';
import type { StoreAction } from '../../base/types';
import { TRANSLATION, type TranslationQuestion } from '../actions';
import { translate } from '../api';

const watchTranslate = watchEach(TRANSLATION.TRANSLATE, function* ask({ payload }: StoreAction<TranslationQuestion>): SagaIterator {
  let translated: string | undefined;
  try {
    translated = yield call(translate, payload.text, payload.target);
  } catch (error) {
    logFailure('Translation', error);
  }
  yield call(tell, payload.onAnswer, translated);
});

export const TranslationSaga = startWatchers(watchTranslate);
