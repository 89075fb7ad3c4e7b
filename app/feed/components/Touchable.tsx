import type { ReactNode } from 'react';
import { Pressable, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { isAndroid } from '../../platform/app';

interface Props extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Answers a press in the manner of the phone. */
export const Touchable = ({ style, children, ...rest }: Props) => (
  <Pressable
    accessibilityRole="button"
    android_ripple={{ color: '#0002' }}
    style={({ pressed }) => (pressed && !isAndroid ? { opacity: 0.5 } : undefined)}
    {...rest}
  >
    <View style={style}>{children}</View>
  </Pressable>
);
