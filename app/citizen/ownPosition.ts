import { logFailure } from '../base/logFailure';
import { requestPermission } from '../platform/permissions';
import { currentPosition, type Position, type PositionOptions } from '../platform/position';

export const positionRationale = { title: 'Location Access Required', message: 'This App needs to Access your location' };

/** Where the user is, if they let us know. Nobody is bothered when that can't be found out: a place can still be picked. */
export async function findOwnPosition(options?: PositionOptions): Promise<Position | undefined> {
  try {
    return (await requestPermission('position', positionRationale)) ? await currentPosition(options) : undefined;
  } catch (error) {
    logFailure('Position', error);
    return undefined;
  }
}
