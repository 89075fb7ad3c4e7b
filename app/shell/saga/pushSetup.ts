import { storage } from '../../base/storage';
import { configurePush } from '../../platform/notifications/push';
import { settings } from '../../settings';

/** Registers the phone for push; `onToken` is told the token by which the phone can be reached. */
export function pushSetup(onToken: (deviceToken: string) => void) {
  void configurePush({
    senderId: settings.pushSenderId,
    onRegister: async ({ token }) => {
      await storage.set('deviceToken', token);
      onToken(token);
    },
  });
}
