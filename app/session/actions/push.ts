import { createActionNoAppID } from '../../base/actions';
import type { ActionCondition } from '../../base/types';

export const NOTIFICATION = {
  REGISTER_PUSH: 'REGISTER_PUSH_NOTIFICATION',
  REGISTER_UNPUSH: 'REGISTER_UNPUSH_NOTIFICATION',
};
export const registerPush = (deviceToken: string) => createActionNoAppID(NOTIFICATION.REGISTER_PUSH, { deviceToken });
export const registerUnPush = (condition?: Pick<ActionCondition, 'fetchIsSuccess' | 'fetchIsError'>) =>
  createActionNoAppID(NOTIFICATION.REGISTER_UNPUSH, {}, {}, condition);
