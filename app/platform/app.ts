import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { reloadAppAsync } from 'expo';
import { AppState as PhoneAppState, BackHandler, Dimensions, Keyboard, Platform } from 'react-native';
import { createHandlers, type Unsubscribe } from './handlers';

export type { Unsubscribe } from './handlers';

export type AppState = 'active' | 'background' | 'inactive';

export interface NetworkState {
  isConnected: boolean;
}

export interface WindowSize {
  width: number;
  height: number;
}

export interface KeyboardShown {
  height: number;
  /** The keyboard's place on the screen once it stands. */
  endCoordinates: { screenX: number; screenY: number; width: number; height: number };
}

/** In milliseconds: a second press within this time belongs to the first, and isn't meant for what has appeared there since. */
export const DOUBLE_PRESS: number = 500;
export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

const sizeOf = ({ width, height }: WindowSize): WindowSize => ({ width, height });
export const windowSize = () => sizeOf(Dimensions.get('window'));
export const initialWindowSize = windowSize();
// From 600 points on, the shorter side is a tablet's to Android as well.
export const isTablet = Math.min(initialWindowSize.width, initialWindowSize.height) >= 600;

/** Loads the program anew from its entry. */
export const restartApp = (): void => void reloadAppAsync();
export const exitApp = () => BackHandler.exitApp();

const appStates = createHandlers<AppState>();
PhoneAppState.addEventListener('change', (state) => {
  if (state === 'active' || state === 'background' || state === 'inactive') appStates.tell(state);
});
export const onAppState = appStates.add;
/** Has drafts handed over before the program begins anew, as when it is put away. Of a formatted text the last second may be missing. */
export const takeLastWords = () => appStates.tell('background');

// "Not known yet" counts as connected: a warning over a working network would be wrong more often.
const networkOf = ({ isConnected }: NetInfoState): NetworkState => ({ isConnected: isConnected !== false });
/** Tells the present state at once, and then each change. */
export const onNetwork = (handler: (state: NetworkState) => void): Unsubscribe =>
  NetInfo.addEventListener((state) => handler(networkOf(state)));

/** The last handler added is asked first; answering true consumes the key. */
export function onBackKey(handler: () => boolean): Unsubscribe {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export function onWindowSize(handler: (size: WindowSize) => void): Unsubscribe {
  const subscription = Dimensions.addEventListener('change', ({ window }) => handler(sizeOf(window)));
  return () => subscription.remove();
}

export function onKeyboardShown(handler: (event: KeyboardShown) => void): Unsubscribe {
  const subscription = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
    handler({ height: endCoordinates.height, endCoordinates }));
  return () => subscription.remove();
}
