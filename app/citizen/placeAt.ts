import type { Position } from '../platform/maps/position';
import type { Place } from './types';

/** A place of which no address is known. */
export const placeAt = ({ latitude, longitude }: Position): Place => ({ address: `${latitude}, ${longitude}`, latitude, longitude });
