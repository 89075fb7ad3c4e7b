import { textIn } from './textIn';

export const BoldText = textIn('SegoeUI-Bold');
export const RegularText = textIn('SegoeUI-Regular');
export const SemiBoldText = textIn('SegoeUI-SemiBold');
export const LightText = textIn('SegoeUI-Light');
