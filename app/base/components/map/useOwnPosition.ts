import { useEffect, useState } from 'react';
import { findOwnPosition } from '../../../citizen/ownPosition';
import { showAlert } from '../../../platform/layers/alert';
import type { Position } from '../../../platform/maps/position';

/** Where the user is, once that is known. Who keeps it to themselves isn't bothered, who has it turned off is told. */
export function useOwnPosition(isWanted = true): Position | undefined {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    if (!isWanted) return undefined;
    let isShown = true;
    findOwnPosition().then(setPosition, () => isShown && showAlert('Lỗi', 'Vui lòng bật định vị để sử dụng tính năng này'));
    return () => void (isShown = false);
  }, [isWanted]);
  return position;
}
