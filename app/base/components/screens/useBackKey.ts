import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../../../platform/app';

/**
 * Hears the back key while the screen around it is in front, and answers what does the same at a press. A second one comes
 * while the screen is on its way out, and isn't meant for the one below.
 */
export function useBackKey(onPress: () => void) {
  const navigation = useContext(NavigationContext);
  const press = () => {
    if (navigation?.isFocused() === false) return false;
    onPress();
    return true;
  };
  const hear = useEffectEvent(press);
  useEffect(() => onBackKey(() => hear()), []);
  return press;
}
