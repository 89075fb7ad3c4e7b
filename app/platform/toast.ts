import { ToastAndroid } from 'react-native';
import { showAlert } from './alert';
import { isAndroid } from './app';

export interface ToastOptions {
  duration?: 'short' | 'long';
  at?: 'top' | 'bottom';
}

/** Says something in passing. */
export function showToast(text: string, { duration = 'short', at = 'bottom' }: ToastOptions = {}) {
  if (!isAndroid) return showAlert(text);
  const { SHORT, LONG, TOP, BOTTOM } = ToastAndroid;
  ToastAndroid.showWithGravity(text, duration === 'long' ? LONG : SHORT, at === 'top' ? TOP : BOTTOM);
}
