import type { ViewProps } from 'react-native';

/** For a view whose controls must not take the focus from the text field. */
export const keepFocus = {
  onMouseDown: (event: MouseEvent) => {
    if (!(event.target instanceof HTMLTextAreaElement)) event.preventDefault();
  },
  // The view hands this on to the page, though its type doesn't know it.
} as ViewProps;
