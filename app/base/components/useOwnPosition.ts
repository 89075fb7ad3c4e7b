import { useEffect, useState } from 'react';
import { positionRationale } from '../../citizen/ownPosition';
import { showAlert } from '../../platform/alert';
import { requestPermission } from '../../platform/permissions';
import { PositionRefused, currentPosition, type Position } from '../../platform/position';

/** Where the user is, once that is known. Who keeps it to themselves isn't bothered, who has it turned off is told. */
export function useOwnPosition(isWanted = true): Position | undefined {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    if (!isWanted) return undefined;
    let isShown = true;
    const find = async () => {
      if (!(await requestPermission('position', positionRationale).catch(() => false))) return;
      try {
        setPosition(await currentPosition());
      } catch (error) {
        if (isShown && !(error instanceof PositionRefused)) showAlert('Lỗi', 'Vui lòng bật định vị để sử dụng tính năng này');
      }
    };
    void find();
    return () => void (isShown = false);
  }, [isWanted]);
  return position;
}
