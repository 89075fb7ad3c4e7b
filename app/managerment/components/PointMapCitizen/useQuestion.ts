import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { StoreAction } from '../../../base/types';

/** Sends what is asked of a service, and knows whether the answer is still out or won't come. */
export function useQuestion() {
  const dispatch = useDispatch();
  const [state, setState] = useState<'answered' | 'asking' | 'lost'>('answered');
  const ask = (intent: StoreAction) => {
    setState('asking');
    dispatch({ ...intent, condition: { fetchIsSuccess: () => setState('answered'), fetchIsError: () => setState('lost') } });
  };
  return { ask, isAsking: state === 'asking', isLost: state === 'lost' };
}
