import { useState } from 'react';
import { useBackOnline } from './useBackOnline';

/** A picture that couldn't be loaded is tried again once the network is back; drawn anew, as by itself it isn't. */
export function usePictureTries() {
  const [tries, setTries] = useState(1);
  const [failedTry, setFailedTry] = useState(0);
  const hasFailed = failedTry === tries;
  useBackOnline(() => {
    if (hasFailed) setTries(tries + 1);
  });
  return { hasFailed, tries, onError: () => setFailedTry(tries) };
}
