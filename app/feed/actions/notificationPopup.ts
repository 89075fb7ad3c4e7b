import { createActionNoAppID } from '../../base/actions';
import type { Id } from '../../base/types';

/**
 * What a pop-up tells of a notification, for clients that show one. Not to be taken for the family of the same name that
 * registers for push.
 */
export const NOTIFICATION = {
  UPDATE_NOTIFY_DATA: 'NOTIFICATION_UPDATE_NOTIFY_DATA',
  REMOVE_NOTIFY_DATA: 'NOTIFICATION_REMOVE_NOTIFY_DATA',
  REMOVE_All_NOTIFY_DATA: 'NOTIFICATION_REMOVE_ALL_NOTIFY_DATA',
  SELECT_NOTIFY: 'NOTIFICATION_SELECT_NOTIFY',
  RENDER_OPEN_POPUP: 'NOTIFICATION_RENDER_OPEN_POPUP',
  UPDATE_HEIGHT_NOTIFICATION: 'UPDATE_HEIGHT_NOTIFICATION',
};

export const notification = {
  updateNotifyData: (notifyData: unknown) => createActionNoAppID(NOTIFICATION.UPDATE_NOTIFY_DATA, { notifyData }),
  removeNotifyData: (id: Id) => createActionNoAppID(NOTIFICATION.REMOVE_NOTIFY_DATA, { id }),
  removeAllNotifyData: () => createActionNoAppID(NOTIFICATION.REMOVE_All_NOTIFY_DATA),
  selectedNotify: (notifyData: unknown, id: Id) => createActionNoAppID(NOTIFICATION.SELECT_NOTIFY, { notifyData, id }),
  renderOpenPopup: () => createActionNoAppID(NOTIFICATION.RENDER_OPEN_POPUP),
  updateHeightNotification: (height: number, width: number) =>
    createActionNoAppID(NOTIFICATION.UPDATE_HEIGHT_NOTIFICATION, { height, width }),
};
