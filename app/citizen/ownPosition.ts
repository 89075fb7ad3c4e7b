import { currentPosition, type Position, type PositionOptions } from '../platform/maps/position';
import { requestPermission } from '../platform/permissions';

export const positionRationale = { title: 'Location Access Required', message: 'This App needs to Access your location' };

/** Where the user is, if they let us know. Rejects when that can't be found out. */
export const findOwnPosition = async (options?: PositionOptions): Promise<Position | undefined> =>
  (await requestPermission('position', positionRationale)) ? currentPosition(options) : undefined;
