import type { View } from 'react-native';

/** Phones have no Tab key. */
export const arrowKeys: ((around: View | null) => void) | undefined = undefined;
