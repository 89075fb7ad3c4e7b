import type { ViewStyle } from 'react-native';

/** For what follows a finger. In a browser, holding would scroll the page or mark its text. */
export const unselectable = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
