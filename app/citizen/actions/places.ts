import { createActionNoAppID } from '../../base/actions';
import type { Position } from '../../platform/maps/position';
import type { Place } from '../types';

export const PLACE = { FIND: 'PLACE_FIND' };

export interface PlaceSearch {
  position: Position;
  onFound: (place: Place) => void;
}

export const placeAction = {
  /** Always finds something: where no address can be had, the coordinates stand for it. */
  find: (position: Position, onFound: PlaceSearch['onFound']) => createActionNoAppID<PlaceSearch>(PLACE.FIND, { position, onFound }),
};
