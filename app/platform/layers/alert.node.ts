import type { AlertButton } from './alert';

export type { AlertButton } from './alert';

/** What a phone would have shown, for tests. */
export const shownAlerts: { title: string; message?: string; buttons?: AlertButton[] }[] = [];

export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) =>
  void shownAlerts.push({ title, message, buttons });
