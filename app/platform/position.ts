import { Accuracy, getCurrentPositionAsync } from 'expo-location';
import { settings } from '../settings';

/** In decimal degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

export interface PositionOptions {
  /** False is quicker and spares the battery. */
  isExact?: boolean;
  /** In milliseconds; without it the answer may take for ever. */
  timeout?: number;
}

/** The user keeps it to themselves, which is no fault. */
export class PositionRefused extends Error {}

/** Where the phone is now. Rejects when that can't be found out; needs the permission "position". */
export async function currentPosition({ isExact = true, timeout }: PositionOptions = {}): Promise<Position> {
  if (settings.devicePosition) return settings.devicePosition;
  const { coords } = await within(timeout, getCurrentPositionAsync({ accuracy: isExact ? Accuracy.High : Accuracy.Balanced }));
  return { latitude: coords.latitude, longitude: coords.longitude };
}

function within<Answer>(time: number | undefined, answer: Promise<Answer>): Promise<Answer> {
  if (time === undefined) return answer;
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Timeout')), time);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
