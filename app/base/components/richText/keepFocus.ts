import type { ViewProps } from 'react-native';

/** For a view whose controls must not take the focus from the text field: on phones they never do. */
export const keepFocus: ViewProps = {};
