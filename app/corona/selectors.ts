import { List, OrderedSet } from 'immutable';
import { objectSelectors } from '../base/objectState';
import { bindSelectors } from '../base/reducer';
import type { Id, PersistentMap, RootState } from '../base/types';

const read = <Value>(field: string) => (state: RootState) => state.getIn(['currentManagement', field]) as Value;
const readOfLesson = <Value>(field: string) => (state: RootState, lessonId: Id) =>
  state.getIn(['currentManagement', field, lessonId]) as Value | undefined;

export const getLanguage = read<string>('language');
export const getCurrentTime = read<number>('currentTime');
export const getOptionRecord = read<string>('optionRecord');
export const getPerson = read<string>('person');
export const getTimeRecord = read<PersistentMap>('timeRecord');
export const getPraticeSentence = readOfLesson<number>('praticeSentence');
export const getPraticeResult = readOfLesson<unknown>('praticeResult');
export const getEndTime = read<number>('endTime');
export const getDurationTime = read<number>('durationTime');
export const getIsSencPress = read<boolean>('isSencPress');

const lessons = bindSelectors(objectSelectors, ['Lesson']);
const NONE = List<PersistentMap>();

const getSentences = (state: RootState, lessonId: Id) => (lessons.getField(state, lessonId, 'sentences') ?? NONE) as List<PersistentMap>;
const getPractices = (state: RootState, lessonId: Id) => (lessons.getField(state, lessonId, 'tests') ?? NONE) as List<PersistentMap>;
const nameOf = (sentence: PersistentMap | undefined) => sentence?.get('name') as string | undefined;
/** Where a sentence lies in the lesson's audio. */
export const windowOf = (sentence: PersistentMap | undefined) => sentence?.get('timeCode_Normal') as PersistentMap | undefined;

export const lessonSelectors = {
  ...lessons,
  getSentences,
  getSentence: (state: RootState, lessonId: Id, index: number) => getSentences(state, lessonId).get(index),
  getAudioUrl: (state: RootState, lessonId: Id) => lessons.getField(state, lessonId, 'audio') as string | undefined,
  getPractices,
  getPracticesAudioUrl: (state: RootState, lessonId: Id, index: number) => getPractices(state, lessonId).getIn([index, 'audio']) as string | undefined,
  getTimeUser: (state: RootState, lessonId: Id, person: string) =>
    getSentences(state, lessonId).filter((sentence) => nameOf(sentence) === person).map(windowOf),
  getListPerson: (state: RootState, lessonId: Id) => OrderedSet(getSentences(state, lessonId).map(nameOf).filter(Boolean)),
  getHasName: (state: RootState, lessonId: Id) => nameOf(getSentences(state, lessonId).first()),
};
