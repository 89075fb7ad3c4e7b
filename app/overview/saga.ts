import type { SagaIterator } from 'redux-saga';
import { call, delay, race, take } from 'redux-saga/effects';
import { tell } from '../base/fetchEntity';
import { startWatchers, watchEach } from '../base/keepAlive';
import { logFailure } from '../base/logFailure';
import type { StoreAction } from '../base/types';
import { READ_TEXT, type SpeechOrder, type TextSearch } from './actions';
import { beginSpeech, findText, isSpoken, speakInCloud } from './api';

const PAUSE = 500;
const MOST_CHECKS = 22;

/** Says in its message what the user is to know. */
class Notice extends Error {}

const watchFind = watchEach(READ_TEXT.FIND, function* find({ payload: { photo, onAnswer } }: StoreAction<TextSearch>): SagaIterator {
  try {
    const { text } = (yield race({ text: call(findText, photo), left: take(READ_TEXT.LEAVE) })) as { text?: string };
    if (text !== undefined) yield call(tell, onAnswer, text);
  } catch (error) {
    logFailure('Finding text', error);
    yield call(tell, onAnswer);
  }
});

const watchSpeak = watchEach(READ_TEXT.SPEAK, function* speak({ payload }: StoreAction<SpeechOrder>): SagaIterator {
  const { text, service, onSound, onFailure } = payload;
  try {
    const { sound } = (yield race({ sound: call(soundOf, text, service), left: take(READ_TEXT.LEAVE) })) as { sound?: string };
    if (sound) yield call(tell, onSound, sound);
  } catch (error) {
    logFailure('Speech', error);
    yield call(tell, onFailure, error instanceof Notice ? error.message : 'Lấy tệp tin thất bại. Vui lòng thử lại.');
  }
});

function* soundOf(text: string, service: unknown): SagaIterator<string> {
  if (service === 'google') return yield call(speakInCloud, text);
  if (service === 'drux') return yield* speakOnServer(text);
  throw new Notice('Dịch vụ không tồn tại. Vui lòng thử lại sau');
}

function* speakOnServer(text: string): SagaIterator<string> {
  const { sound, progress, checks } = (yield call(beginSpeech, text)) as Awaited<ReturnType<typeof beginSpeech>>;
  for (let check = checks; check < MOST_CHECKS; check++) {
    if (check > checks) yield delay(PAUSE);
    if (yield call(isSpoken, progress)) return sound;
  }
  throw new Notice('Thời gian chờ quá lâu. Vui lòng thử lại.');
}

export const ReadTextSaga = startWatchers(watchFind, watchSpeak);
