import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

/** The icon font has no group that leaves somebody out. */
export type AudienceIconName = ComponentProps<typeof Ionicons>['name'] | 'people-minus';

interface Props {
  name: AudienceIconName;
  size: number;
  color: string;
  /** Where no text beside it says the same. */
  label?: string;
}

export function AudienceGlyph({ name, size, color, label }: Props) {
  const role = label ? ({ accessibilityRole: 'image', accessibilityLabel: label } as const) : { 'aria-hidden': true };
  if (name !== 'people-minus') return <Ionicons name={name} size={size} color={color} {...role} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill={color} {...role}>
      <Circle cx={11} cy={8} r={4} />
      <Path d="M3.5 20.5C3.5 16 6.7 13.7 11 13.7S18.5 16 18.5 20.5Z" />
      <Path d="M15.5 4.4A3.6 3.6 0 1 1 16 11.5A6 6 0 0 0 15.5 4.4Z" />
      <Path d="M17.5 13.6C20.8 13.6 23 15.5 23 18.5H20C19.6 16.5 18.8 14.9 17.5 13.6Z" />
      <Path d="M0 7.5H5.5V9.5H0Z" />
    </Svg>
  );
}
