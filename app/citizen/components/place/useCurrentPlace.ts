import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { prepareMap } from '../../../base/components/map';
import { logFailure } from '../../../base/logFailure';
import { placeAction } from '../../actions';
import { findOwnPosition } from '../../ownPosition';
import { placeAt } from '../../placeAt';
import type { Place } from '../../types';

const roughly = { isExact: false, timeout: 50_000 };

/**
 * Looks once for the place where the user is. It is told as soon as the position is known, and again with its address.
 * What is found after the screen has closed is not told.
 */
export function useCurrentPlace(onFound: (place: Place) => void) {
  const dispatch = useDispatch();
  const tell = useEffectEvent(onFound);
  useEffect(() => {
    let isShown = true;
    const tellIfShown = (place: Place) => void (isShown && tell(place));
    findOwnPosition(roughly).then((position) => {
      if (!position || !isShown) return;
      tell(placeAt(position));
      dispatch(placeAction.find(position, tellIfShown));
    }).catch((error: unknown) => logFailure('Position', error));
    // Whoever is shown their place may want another: the map that offers it is fetched meanwhile.
    prepareMap().catch(() => undefined);
    return () => void (isShown = false);
  }, [dispatch]);
}
