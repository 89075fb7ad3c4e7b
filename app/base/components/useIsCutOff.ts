import { useState } from 'react';

/** Whether older items were asked for and didn't come. At the very end of a list nobody can scroll on to ask again. */
export function useIsCutOff(size: number, loadingOlder: boolean, isWhole: boolean) {
  const [sizeBefore, setSizeBefore] = useState(0);
  if (loadingOlder && sizeBefore !== size) setSizeBefore(size);
  return size > 0 && sizeBefore === size && !loadingOlder && !isWhole;
}
