import { createContext, useContext, useState } from 'react';

/** Whether a screen has slid in. Where none slides it always has. */
export const HasSlidIn = createContext(true);

/** Acts once the next frame can be seen: what takes long would hold it back. */
export const afterPaint = (act: () => void) => void requestAnimationFrame(() => setTimeout(act));

/**
 * Whether a list has to wait with its rows. Those that are there as it opens never do; drawing what comes while the screen
 * slides in would make a slow phone stop halfway.
 */
export function useWaitsForSlide(isThere: boolean): boolean {
  const hasSlidIn = useContext(HasSlidIn);
  const [wasThere] = useState(isThere);
  return !hasSlidIn && !wasThere;
}
