import type { ReactNode } from 'react';
import { View } from 'react-native';
import { keepFocus } from './keepFocus';

export interface KeyboardPanelProps {
  children: ReactNode;
  /** Shown in the system keyboard's place. */
  keyboard?: ReactNode;
  /** The height of that keyboard. */
  height: number;
}

/** An input with a keyboard of ours below it, where something else sees to the system's. */
export const KeyboardPanel = ({ children, keyboard, height }: KeyboardPanelProps) => (
  <View {...keepFocus}>
    {children}
    {keyboard && <View style={{ height }}>{keyboard}</View>}
  </View>
);
