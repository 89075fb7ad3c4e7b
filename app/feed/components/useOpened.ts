import { useCallback, useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useBackOnline } from '../../base/components/useBackOnline';
import { secondTry } from '../../base/conditions';
import type { ActionCondition, ApiError, StoreAction } from '../../base/types';

/** How it goes; "lost": there was no answer, or the server couldn't give one. */
export type Asking = 'asking' | 'lost' | 'answered';

const hasAnswered = ({ response }: ApiError) => response !== undefined && response.status < 500;

/** Asks for what a screen is about: when it opens, and again after an outage, in which it may have changed. */
export function useOpened(getAction: (condition: ActionCondition) => StoreAction): [asking: Asking, askAgain: () => void] {
  const dispatch = useDispatch();
  const [ended, setEnded] = useState<{ getAction: typeof getAction; as: Asking }>();
  const ask = useCallback(() => void dispatch(getAction({
    ...secondTry,
    forceGet: true,
    fetchIsSuccess: () => setEnded({ getAction, as: 'answered' }),
    fetchIsError: (_intent, error) => setEnded({ getAction, as: hasAnswered(error as ApiError) ? 'answered' : 'lost' }),
  })), [dispatch, getAction]);
  useEffect(ask, [ask]);
  useBackOnline(ask);
  const askAgain = () => {
    setEnded(undefined);
    ask();
  };
  return [ended?.getAction === getAction ? ended.as : 'asking', askAgain];
}
