import { settings } from '../settings';
import type { Position, PositionOptions } from './position';

export type { Position, PositionOptions } from './position';

export async function currentPosition({ isExact = true, timeout }: PositionOptions = {}): Promise<Position> {
  if (settings.devicePosition) {
    if (await isRefused()) throw new Error('The position is refused');
    return settings.devicePosition;
  }
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ message }) => reject(new Error(message)),
      { enableHighAccuracy: isExact, timeout },
    );
  });
}

/** Only a secure page can be allowed or refused it. */
const isRefused = async () => isSecureContext && (await navigator.permissions.query({ name: 'geolocation' })).state === 'denied';
