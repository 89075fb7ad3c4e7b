import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

/** Android ties a sound to a channel, not to a notification. */
export async function notificationChannel(sound = 'default') {
  const id = sound.replace(/\..*/, '');
  await setNotificationChannelAsync(id, { name: id, importance: AndroidImportance.HIGH, sound });
  return id;
}
