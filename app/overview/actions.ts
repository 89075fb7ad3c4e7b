import { createActionNoAppID } from '../base/actions';

export const READ_TEXT = { FIND: 'READ_TEXT_FIND', SPEAK: 'READ_TEXT_SPEAK', LEAVE: 'READ_TEXT_LEAVE' };

export interface TextSearch {
  /** The photo's bytes in Base64. */
  photo: string;
  /** Given nothing when the photo could not be looked at; a photo without text has an empty one. */
  onAnswer: (text?: string) => void;
}

export interface SpeechOrder {
  text: string;
  /** The company's choice among the services that speak. */
  service: unknown;
  onSound: (address: string) => void;
  /** Given what to tell the user. */
  onFailure: (reason: string) => void;
}

export const readTextAction = {
  find: (photo: string, onAnswer: TextSearch['onAnswer']) => createActionNoAppID(READ_TEXT.FIND, { photo, onAnswer }),
  speak: (order: SpeechOrder) => createActionNoAppID(READ_TEXT.SPEAK, order),
  /** Nobody waits for the answers any more. */
  leave: () => createActionNoAppID(READ_TEXT.LEAVE),
};
