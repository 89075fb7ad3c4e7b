import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A picture that stands for words. In what can be pressed, it is read with that. */
export const NamedPicture = ({ name, children }: { name: string; children: ReactNode }) => (
  // Android would drop a view that only has a name.
  <View collapsable={false} accessibilityRole="image" accessibilityLabel={name}>{children}</View>
);
