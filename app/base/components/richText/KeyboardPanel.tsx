import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BarRoom } from '../screens/barRoom';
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
  <View {...keepFocus} style={styles.panel}>
    {children}
    {keyboard && <View style={[styles.panel, { height }]}>{keyboard}</View>}
    <BarRoom />
  </View>
);

// In a low window the keyboard gives way, and the input stays in sight.
const styles = StyleSheet.create({ panel: { flexShrink: 1 } });
