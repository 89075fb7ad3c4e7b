import { createActionNoAppID } from '../base/actions';
import type { Id } from '../base/types';

/** Which passages of a lesson are to be played: all of them, or one speaker's. */
export type PracticeOption = 'all' | 'selectPerson';

export const MANAGEMENT = {
  UPDATE_LANGUAGE: 'MANAGEMENT_UPDATE_LANGUAGE',
  UPDATE_PRATICE_RESULT: 'MANAGEMENT_UPDATE_PRATICE_RESULT',
  UPDATE_PRATICE_SENTENCE: 'MANAGEMENT_UPDATE_PRATICE_SENTENCE',
  UPDATE_CURRENT_TIME: 'UPDATE_CURRENT_TIME',
  UPDATE_OPTION_RECORD: 'UPDATE_OPTION_RECORD',
  UPDATE_PERSON_RECORD: 'UPDATE_PERSON_RECORD',
  UPDATE_END_TIME: 'UPDATE_END_TIME',
  UPDATE_DURATION_TIME: 'UPDATE_DURATION_TIME',
  UPDATE_IS_SENC_PRESS: 'UPDATE_IS_SENC_PRESS',
  UPDATE_TIME_RECORD: 'UPDATE_TIME_RECORD',
  UPDATE_TIME_RECORD_TO_STATE: 'UPDATE_TIME_RECORD_TO_STATE',
  UPDATE_RUNNING_TO_STATE: 'UPDATE_RUNNING_TO_STATE',
};

export const managementAction = {
  updateLanguage: (language: string) => createActionNoAppID(MANAGEMENT.UPDATE_LANGUAGE, language),
  updatePraticeResult: (lessonId: Id, result: unknown) => createActionNoAppID(MANAGEMENT.UPDATE_PRATICE_RESULT, { lessonId, result }),
  updatePraticeSentence: (lessonId: Id, number: number) => createActionNoAppID(MANAGEMENT.UPDATE_PRATICE_SENTENCE, { lessonId, number }),
  updateCurrentTime: (value: number) => createActionNoAppID(MANAGEMENT.UPDATE_CURRENT_TIME, { value }),
  updateOptionRecord: (value: string) => createActionNoAppID(MANAGEMENT.UPDATE_OPTION_RECORD, { value }),
  updatePersonRecord: (person: string) => createActionNoAppID(MANAGEMENT.UPDATE_PERSON_RECORD, { person }),
  updateEndTime: (endTime: number) => createActionNoAppID(MANAGEMENT.UPDATE_END_TIME, { endTime }),
  updateDurationTime: (value: number) => createActionNoAppID(MANAGEMENT.UPDATE_DURATION_TIME, { value }),
  updateIsSencPress: (value: boolean) => createActionNoAppID(MANAGEMENT.UPDATE_IS_SENC_PRESS, { value }),
  /** Asks for the part of the lesson's audio in which a sentence is spoken. */
  updateTimeRecord: (lessonId: Id, index: number, option: PracticeOption) =>
    createActionNoAppID(MANAGEMENT.UPDATE_TIME_RECORD, { lessonId, index, option }),
  updateTimeRecordToState: (begin: number, end: number) =>
    createActionNoAppID(MANAGEMENT.UPDATE_TIME_RECORD_TO_STATE, { begin, end }),
  updateRunningToState: (value: boolean) => createActionNoAppID(MANAGEMENT.UPDATE_RUNNING_TO_STATE, { value }),
};

export const CURRENT_UI = { UPDATE_APPID_SELECTED: 'UPDATE_APPID_SELECTED' };
/** The tile chosen on a leaders' dashboard; other mini apps have a selection of their own. */
export const updateAppIdSelected = (appIdSelected: Id) => createActionNoAppID(CURRENT_UI.UPDATE_APPID_SELECTED, { appIdSelected });
