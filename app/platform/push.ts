import * as Notifications from 'expo-notifications';
import { log } from './log';
import { notificationChannel } from './notificationChannel';
import { askInTurn } from './turns';

export interface PushOptions {
  /** The push project's number. A phone's build carries it too, and must name the same one. */
  senderId: string;
  onRegister: (registration: { token: string }) => void;
}

/** Whoever signs in asks for it again. The phone is one to the server, so the last hears for all. */
let tokens: ReturnType<typeof Notifications.addPushTokenListener> | undefined;

/** From now on nothing gets here that is still sent to the phone's token; whoever asks next gets another. */
export async function giveUpPushToken() {
  tokens?.remove();
  try {
    await Notifications.unregisterForNotificationsAsync();
  } catch (error) {
    log.warn('The push token could not be given up', { error });
  }
}

/** Asks for permission at once. Who refuses it, or has no push service, is never registered. */
export async function configurePush({ onRegister }: PushOptions) {
  try {
    // Android asks nobody before there is a channel to ask for.
    await notificationChannel();
    const ios = { allowAlert: true, allowBadge: true, allowSound: true };
    const { granted } = await askInTurn(() => Notifications.requestPermissionsAsync({ ios }));
    if (!granted) return;
    // The phone may replace its token at any time, and tells the one of now there too, once somebody asks for it.
    tokens?.remove();
    tokens = Notifications.addPushTokenListener(({ data }) => onRegister({ token: String(data) }));
    await Notifications.getDevicePushTokenAsync();
  } catch (error) {
    log.warn('The phone could not be registered for push', { error });
  }
}
