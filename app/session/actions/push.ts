import { createActionNoAppID } from '../../base/actions';

export const NOTIFICATION = {
  REGISTER_PUSH: 'REGISTER_PUSH_NOTIFICATION',
  REGISTER_UNPUSH: 'REGISTER_UNPUSH_NOTIFICATION',
};
export const registerPush = (deviceToken: string) => createActionNoAppID(NOTIFICATION.REGISTER_PUSH, { deviceToken });
/** `fetchIsFinished` hears when the server has answered, or can't. */
export const registerUnPush = (fetchIsFinished?: () => void) =>
  createActionNoAppID(NOTIFICATION.REGISTER_UNPUSH, {}, {}, { fetchIsFinished });
