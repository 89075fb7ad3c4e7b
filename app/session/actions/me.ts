import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

export const ME = { ADD: 'ME_ADD', ADD_ID: 'ME_ADD_ID' };

export const me = {
  /** Takes an id alone, or all that a sign-in tells of the user. */
  add: (payload: unknown) => createActionNoAppID(ME.ADD, payload),
  addId: (payload: { id: Id }) => createActionNoAppID(ME.ADD_ID, payload),
};
