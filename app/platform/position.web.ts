import { settings } from '../settings';
import type { Position, PositionOptions } from './position';

export type { Position, PositionOptions } from './position';

/** The browser asks by itself, so it only shows here. */
export class PositionRefused extends Error {}

export async function currentPosition({ isExact = true, timeout }: PositionOptions = {}): Promise<Position> {
  if (settings.devicePosition) {
    if (await isRefused()) throw new PositionRefused();
    return settings.devicePosition;
  }
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ code, message, PERMISSION_DENIED }) => reject(code === PERMISSION_DENIED ? new PositionRefused() : new Error(message)),
      { enableHighAccuracy: isExact, timeout },
    );
  });
}

/** Only a secure page can be allowed or refused it. */
const isRefused = async () => isSecureContext && (await navigator.permissions.query({ name: 'geolocation' })).state === 'denied';
