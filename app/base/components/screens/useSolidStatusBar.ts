import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { setTranslucentStatusBar } from './statusBar';

/** While the screen is in front, it begins below the status bar. */
export function useSolidStatusBar(color?: string) {
  useFocusEffect(useCallback(() => {
    setTranslucentStatusBar(false, color);
    return () => setTranslucentStatusBar(true);
  }, [color]));
}
