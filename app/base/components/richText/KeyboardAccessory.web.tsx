import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { KeyboardAccessoryProps } from './KeyboardAccessory';
import { keepFocus } from './keepFocus';

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

/** Browsers keep the page above their keyboard by themselves. */
export const KeyboardAccessory = ({ children, keyboard, height }: KeyboardAccessoryProps) => (
  <View {...keepFocus}>
    {children}
    {keyboard && <View style={{ height }}>{keyboard}</View>}
  </View>
);
