import * as Notifications from 'expo-notifications';
import { log } from './log';
import { notificationChannel } from './notificationChannel';

export interface PushOptions {
  /** The push project's number. A phone's build carries it too, and must name the same one. */
  senderId: string;
  onRegister: (registration: { token: string }) => void;
  /** Also told the notification that opened the app. */
  onNotification?: (notification: { data: Record<string, unknown>; opened: boolean }) => void;
}

/** Asks for permission at once. Who refuses it, or has no push service, is never registered. */
export async function configurePush({ onRegister, onNotification }: PushOptions) {
  if (onNotification) follow(onNotification);
  try {
    // Android asks nobody before there is a channel to ask for.
    await notificationChannel();
    const { granted } = await Notifications.requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true },
    });
    if (!granted) return;
    const { data } = await Notifications.getDevicePushTokenAsync();
    onRegister({ token: String(data) });
  } catch (error) {
    log.warn('The phone could not be registered for push', { error });
  }
}

function follow(onNotification: NonNullable<PushOptions['onNotification']>) {
  const tell = ({ request }: Notifications.Notification, opened: boolean) =>
    onNotification({ data: request.content.data ?? {}, opened });
  Notifications.addNotificationReceivedListener((notification) => tell(notification, false));
  Notifications.addNotificationResponseReceivedListener(({ notification }) => tell(notification, true));
  const first = Notifications.getLastNotificationResponse();
  if (first) tell(first.notification, true);
}
