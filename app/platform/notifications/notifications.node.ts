import { notificationKey } from './notificationKey';
import type { LocalNotification } from './notifications';

export type { LocalNotification } from './notifications';

/** What a phone would show now, by id, for tests. */
export const shownNotifications = new Map<string, LocalNotification>();

export function showNotification(notification: LocalNotification) {
  shownNotifications.set(notificationKey(notification.id), notification);
  return Promise.resolve();
}

export function clearNotification(id: number) {
  shownNotifications.delete(notificationKey(id));
  return Promise.resolve();
}

export function clearNotifications() {
  shownNotifications.clear();
  return Promise.resolve();
}
