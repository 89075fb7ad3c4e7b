import { showToast, type ToastOptions } from '../platform/layers/toast';

type Duration = ToastOptions['duration'];

let shown = '';
let hidden = '';

const append = (text: string, entry: string) => `${text && `${text}\n\n`}---> ${entry}`;

/** What developers want to see on a phone: shown while the global flag `toastMessage` is set. */
export const debugLog = {
  log(entry: string, duration: Duration = 'long') {
    shown = append(shown, entry);
    if ((globalThis as { toastMessage?: boolean }).toastMessage) showToast(shown, { duration });
  },
  /** Shows the entry in any case, with those that came this way before it. */
  logHide(entry: string, duration: Duration = 'long') {
    shown = append(shown, entry);
    hidden = append(hidden, entry);
    showToast(hidden, { duration, at: 'top' });
  },
  reset: () => void (shown = ''),
  resetHide: () => void (hidden = ''),
  get: () => shown,
};
