import { settings } from '../../settings';
import { INTERNAL_EDITION, nameApp } from '../../settings/editions';

/** The picture of a user without an avatar: the staff directory has one for each of the organisation's own people. */
export function getAvatarUrl(account: string | undefined, fallback: string | undefined): string | undefined {
  if (!account || nameApp !== INTERNAL_EDITION) return fallback;
  return `${settings.directoryUrl}/avatars/${encodeURIComponent(account.split('@')[0]!)}.bmp`;
}
