import { useEffect, useState } from 'react';
import { drag, isCancelling } from './drag';

/** Whether letting go now would cancel. */
export function useIsCancelling() {
  const [isClose, setClose] = useState(false);
  useEffect(() => {
    const listener = drag.addListener(({ x, y }) => setClose(isCancelling(x, y)));
    return () => drag.removeListener(listener);
  }, []);
  return isClose;
}
