import type { AppState, KeyboardShown, NetworkState, WindowSize } from './app';
import { createHandlers } from './handlers';

export type * from './app';
export type { Unsubscribe } from './handlers';

export const DOUBLE_PRESS: number = 0;
export const isAndroid = true;
export const isIOS = false;
export const isTablet = false;

export const initialWindowSize: WindowSize = { width: 412, height: 915 };
export const windowSize = () => initialWindowSize;

const restarts = createHandlers<void>();
const appStates = createHandlers<AppState>();
const networks = createHandlers<NetworkState>();
const sizes = createHandlers<WindowSize>();
const keyboards = createHandlers<KeyboardShown>();
const backKey = createHandlers<void, boolean>();

export const restartApp = () => restarts.tell();
export const exitApp = () => {};
export const onAppState = appStates.add;
export const takeLastWords = () => appStates.tell('background');
export const onNetwork = networks.add;
export const onBackKey = backKey.add;
export const onWindowSize = sizes.add;
export const onKeyboardShown = keyboards.add;

/** What happens to a phone from outside, for tests. */
export const phone = {
  onRestart: restarts.add,
  changeAppState: appStates.tell,
  changeNetwork: networks.tell,
  showKeyboard: keyboards.tell,
};
