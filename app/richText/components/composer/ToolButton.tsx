import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import KitIcon from '../../../base/components/kitIcons';
import { tolm_black } from '../../../contants/styles';

interface Props {
  /** What assistive technology calls the button. */
  label: string;
  /** Whether what the button turns on and off is on. */
  isOn?: boolean;
  onPress: () => void;
  children: ReactNode;
}

export const ToolButton = ({ label, isOn, onPress, children }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-pressed={isOn}
    onPress={onPress}
    style={({ pressed }) => [styles.button, isOn && styles.on, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

interface IconProps {
  name: ComponentProps<typeof KitIcon>['name'];
  size?: number;
  color?: string;
}

export const ToolIcon = ({ name, size = 24, color = tolm_black }: IconProps) => <KitIcon name={name} size={size} color={color} />;

const styles = StyleSheet.create({
  button: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: '#fff' },
  on: { backgroundColor: '#999999' },
  pressed: { opacity: 0.6 },
});
