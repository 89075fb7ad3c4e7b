import { Accuracy, getCurrentPositionAsync } from 'expo-location';
import { settings } from '../../settings';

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

/**
 * Where the phone is now; nothing if the user keeps it to themselves, which only a browser tells here: a phone needs the
 * permission "position" first. Rejects when it can't be found out.
 */
export async function currentPosition({ isExact = true, timeout }: PositionOptions = {}): Promise<Position | undefined> {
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
