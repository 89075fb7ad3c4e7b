import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

/** As the phone's settings list them. */
const NAMES: Record<string, string> = { message: 'Tin nhắn', entry: 'Bài viết' };

/** Android ties a sound to a channel, not to a notification. */
export async function notificationChannel(sound = 'default') {
  const id = sound.replace(/\..*/, '');
  await setNotificationChannelAsync(id, { name: NAMES[id] ?? 'Thông báo', importance: AndroidImportance.HIGH, sound });
  return id;
}
