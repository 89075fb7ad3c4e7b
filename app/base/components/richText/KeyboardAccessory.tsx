import { use, useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { KeyboardProvider, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RoomBelow } from '../screens/barRoom';
import type { KeyboardPanelProps } from './KeyboardPanel';

/** Has to stand around everything in which an accessory is shown. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider statusBarTranslucent navigationBarTranslucent>{children}</KeyboardProvider>
);

/** The system keyboard needs this long to take its place back. */
const TIME_TO_RETURN = 300;

/** Keeps its children above the keyboard, be it the system's or one of ours. */
export function KeyboardAccessory({ children, keyboard, height }: KeyboardPanelProps) {
  const systemKeyboard = useReanimatedKeyboardAnimation();
  const { bottom } = useSafeAreaInsets();
  const below = use(RoomBelow);
  const isShown = Boolean(keyboard);
  const [isHeld, setHeld] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHeld(isShown), isShown ? 0 : TIME_TO_RETURN);
    return () => clearTimeout(timer);
  }, [isShown]);
  // No keyboard of ours stands as low as the system's, which covers the phone's own bar.
  const least = bottom + (isShown || isHeld ? height : 0);
  const room = useAnimatedStyle(() => ({ height: Math.max(-systemKeyboard.height.value - below, least) }), [below, least]);
  return (
    <View>
      {children}
      <Animated.View style={[{ paddingBottom: bottom }, room]}>{keyboard}</Animated.View>
    </View>
  );
}
