import { clearLastNotificationResponse, getLastNotificationResponse } from 'expo-notifications';

/** Where the notification tapped last leads; told once, or each later start would follow it again. */
export function takeTappedLink(): string | undefined {
  const router = getLastNotificationResponse()?.notification.request.content.data?.router;
  clearLastNotificationResponse();
  return typeof router === 'string' ? router : undefined;
}
