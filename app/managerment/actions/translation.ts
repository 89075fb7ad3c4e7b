import { createActionNoAppID } from '../../base/actions';

export const TRANSLATION = { TRANSLATE: 'TRANSLATION_TRANSLATE' };

export interface TranslationQuestion {
  text: string;
  /** Code of the language to translate into; the service finds out what it is written in. */
  target: string;
  /** Gets nothing when there is no answer. */
  onAnswer: (translated?: string) => void;
}

export const translationAction = {
  translate: (question: TranslationQuestion) => createActionNoAppID(TRANSLATION.TRANSLATE, question),
};
