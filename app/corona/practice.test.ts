import { applyMiddleware, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test } from 'vitest';
import { objectActions } from '../base/objectState';
import { toPersistent } from '../base/persistent';
import { combineReducers } from '../base/reducer';
import type { PersistentMap, RootState, StoreAction } from '../base/types';
import { managementAction, updateAppIdSelected, type PracticeOption } from './actions';
import { coronaReducers } from './reducer';
import { getgetAppCDSaga } from './saga';
import { getLanguage, getTimeRecord, lessonSelectors } from './selectors';

function startPractice() {
  const sagas = createSagaMiddleware();
  const store = legacy_createStore(combineReducers(coronaReducers) as never, applyMiddleware(sagas));
  sagas.run(getgetAppCDSaga);
  return {
    dispatch: (action: StoreAction) => void store.dispatch(action as never),
    select: <Value>(selector: (state: RootState) => Value) => selector(store.getState() as RootState),
  };
}

const spoken = (name: string, begin: number) => ({ name, timeCode_Normal: { begin, end: begin + 2 } });
const sentences = [spoken('', 3), spoken('An', 10), spoken('Bình', 20), spoken('', 30), spoken('An', 40)];

test('a sentence of a lesson is found in its audio', () => {
  const { dispatch, select } = startPractice();
  const { Lesson } = toPersistent({ Lesson: { l: { data: { id: 'l', sentences } } } }) as { Lesson: PersistentMap };
  dispatch(objectActions.addList(Lesson, 'Lesson'));
  const find = (index: number, option: PracticeOption, lessonId = 'l') => {
    dispatch(managementAction.updateTimeRecord(lessonId, index, option));
    return select(getTimeRecord).toJS();
  };
  expect(find(2, 'all')).toEqual({ begin: 20, end: 22, running: true });
  expect(find(0, 'all')).toMatchObject({ begin: 0, end: 5 });
  dispatch(managementAction.updatePersonRecord('An'));
  expect(find(1, 'selectPerson')).toMatchObject({ begin: 40, end: 42 });
  // Nothing is there: the last window stays.
  expect([find(3, 'selectPerson'), find(0, 'all', 'unknown')]).toMatchObject([{ begin: 40 }, { begin: 40 }]);
  expect(select((state) => lessonSelectors.getListPerson(state, 'l').toArray())).toEqual(['An', 'Bình']);
});

test("the language and a dashboard's tile are chosen by actions of their own", () => {
  const { dispatch, select } = startPractice();
  dispatch(managementAction.updateLanguage('en'));
  dispatch(updateAppIdSelected('7'));
  expect([select(getLanguage), select((state) => state.getIn(['managanentApp', 'appIdSelected']))]).toEqual(['en', '7']);
});
