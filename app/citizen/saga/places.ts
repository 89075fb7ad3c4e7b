import type { SagaIterator } from 'redux-saga';
import { call, delay, race } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { logFailure } from '../../base/logFailure';
import type { StoreAction } from '../../base/types';
import type { Position } from '../../platform/maps/position';
import { PLACE, type PlaceSearch } from '../actions';
import { findAddress } from '../api';
import { placeAt } from '../placeAt';

/** A report is not held up for longer by a network that lets the request hang. */
const PATIENCE = 8_000;

const watchFind = watchEach(PLACE.FIND, function* find({ payload: { position, onFound } }: StoreAction<PlaceSearch>): SagaIterator {
  const place = placeAt(position);
  yield call(tell, onFound, { ...place, address: (yield* addressOf(position)) ?? place.address });
});

function* addressOf(position: Position): SagaIterator<string | undefined> {
  try {
    const { found } = (yield race({ found: call(findAddress, position), late: delay(PATIENCE) })) as { found?: string };
    return found;
  } catch (error) {
    logFailure('Geocoding', error);
    return undefined;
  }
}

export const PlaceSaga = startWatchers(watchFind);
