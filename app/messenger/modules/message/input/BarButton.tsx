import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

export interface BarButtonProps {
  icon?: ComponentProps<typeof Ionicons>['name'];
  label: string;
  color: string;
  size?: number;
  onPress: () => void;
  /** A picture of its own in the icon's place. */
  children?: ReactNode;
}

export const BarButton = ({ icon, label, color, size = 24, onPress, children }: BarButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {icon ? <Ionicons name={icon} size={size} color={color} /> : children}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
