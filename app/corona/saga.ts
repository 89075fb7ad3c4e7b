import { Map } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { put, select } from 'redux-saga/effects';
import { startWatchers, watchInTurn } from '../base/keepAlive';
import type { Id, PersistentMap, RootState, StoreAction } from '../base/types';
import { MANAGEMENT, managementAction, type PracticeOption } from './actions';
import { getPerson, lessonSelectors, windowOf } from './selectors';

const NOWHERE: PersistentMap = Map({ begin: 0, end: 0 });

type Wanted = StoreAction<{ lessonId: Id; index: number; option: PracticeOption }>;

/** Finds the part of a lesson's audio that belongs to a sentence. */
const watchTimeRecord = watchInTurn(MANAGEMENT.UPDATE_TIME_RECORD, function* findWindow({ payload }: Wanted): SagaIterator {
  const { lessonId, index, option } = payload;
  const state: RootState = yield select();
  const sentence = lessonSelectors.getSentence(state, lessonId, index);
  if (!sentence) return;
  const windows: Record<string, () => PersistentMap | undefined> = {
    all: () => windowOf(sentence),
    selectPerson: () => lessonSelectors.getTimeUser(state, lessonId, getPerson(state)).get(index),
  };
  const found = (windows[option] ?? (() => NOWHERE))();
  if (!found) return;
  // What is played first is played from the start of the audio.
  const begin = index === 0 ? 0 : (found.get('begin') as number);
  yield put(managementAction.updateTimeRecordToState(begin, found.get('end') as number));
});

export const getgetAppCDSaga = startWatchers(watchTimeRecord);
