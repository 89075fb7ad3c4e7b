import { settings } from '../../settings';
import type { Position, PositionOptions } from './position';

export type { Position, PositionOptions } from './position';

export async function currentPosition({ isExact = true, timeout }: PositionOptions = {}): Promise<Position | undefined> {
  if (settings.devicePosition) return (await isRefused()) ? undefined : settings.devicePosition;
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ code, message, PERMISSION_DENIED }) => (code === PERMISSION_DENIED ? resolve(undefined) : reject(new Error(message))),
      { enableHighAccuracy: isExact, timeout },
    );
  });
}

/** Only a secure page can be allowed or refused it. */
const isRefused = async () => isSecureContext && (await navigator.permissions.query({ name: 'geolocation' })).state === 'denied';
