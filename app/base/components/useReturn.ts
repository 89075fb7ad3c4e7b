import { useIsFocused } from '@react-navigation/native';
import { createContext, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { onAppState } from '../../platform/app';

/** Whether no other tab hides what stands in this one. */
export const TabInSight = createContext(true);

/** Calls once the program is back in front; behind another tab or screen not before that has gone. */
export function useReturn(onReturn: () => void) {
  const isFocused = useIsFocused();
  const isInSight = useContext(TabInSight) && isFocused;
  const isDue = useRef(false);
  const look = useEffectEvent(() => {
    if (!isInSight || !isDue.current) return;
    isDue.current = false;
    onReturn();
  });
  useEffect(() => onAppState((state) => {
    isDue.current ||= state === 'active';
    look();
  }), []);
  useEffect(() => look(), [isInSight]);
}
