import type { LayoutAnimationConfig } from 'react-native';

export const CustomLayoutSpring: LayoutAnimationConfig = {
  duration: 400,
  create: { type: 'spring', property: 'scaleXY', springDamping: 0.7 },
  update: { type: 'spring', springDamping: 0.7 },
};

export const CustomLayoutLinear: LayoutAnimationConfig = {
  duration: 200,
  create: { type: 'linear', property: 'opacity' },
  update: { type: 'linear' },
};
