import type { ComponentType } from 'react';
import { textIn, type AppTextProps } from './textIn';

export type { AppTextProps };

export const AppText = textIn('Roboto-Regular');
export const MediumText = textIn('Roboto-Medium');
export const LightText = textIn('Roboto-Light');
export const ThinText: ComponentType<Omit<AppTextProps, 'children'>> = textIn('Roboto-Thin');
