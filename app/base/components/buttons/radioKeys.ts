import type { View } from 'react-native';

type KeysOf = ((around: View | null) => void) | undefined;

/** Phones move the focus by arrow keys themselves. */
export const radioKeys = (_columns: number): KeysOf => undefined;
