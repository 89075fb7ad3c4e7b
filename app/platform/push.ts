import * as Notifications from 'expo-notifications';
import { log } from './log';
import { notificationChannel } from './notificationChannel';

export interface PushOptions {
  /** The push project's number. A phone's build carries it too, and must name the same one. */
  senderId: string;
  onRegister: (registration: { token: string }) => void;
}

/** Asks for permission at once. Who refuses it, or has no push service, is never registered. */
export async function configurePush({ onRegister }: PushOptions) {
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
