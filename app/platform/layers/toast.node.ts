import type { ToastOptions } from './toast';

export type { ToastOptions } from './toast';

/** What a phone would have shown, for tests. */
export const shownToasts: string[] = [];

export const showToast = (text: string, _options?: ToastOptions) => void shownToasts.push(text);
