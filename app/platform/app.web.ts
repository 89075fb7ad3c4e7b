import type { AppState, KeyboardShown, NetworkState, WindowSize } from './app';
import { createHandlers, type Unsubscribe } from './handlers';
// First: browsers tell a window's listeners of `pagehide` in the order in which they were added, captured or not.
import './storage/lastWords';
import './browser/doubleTap';

export type * from './app';
export type { Unsubscribe } from './handlers';

/** Not needed in a browser: `doubleTap` keeps second taps from what has appeared where the first one hit. */
export const DOUBLE_PRESS: number = 0;
// Screens choose between two phones' looks by these; the browser gets Android's.
export const isAndroid = true;
export const isIOS = false;

export const windowSize = (): WindowSize => ({ width: window.innerWidth, height: window.innerHeight });
export const initialWindowSize = windowSize();
// A wide window on a desk is no tablet: there is a mouse.
export const isTablet = Math.min(screen.width, screen.height) >= 600 && matchMedia('(pointer: coarse)').matches;

/** Loads the program anew from its entry. */
export function restartApp() {
  // The browser mustn't ask whether to leave the page: nobody has a choice here.
  window.onbeforeunload = null;
  location.replace('/');
}
const layers = createHandlers<void, boolean>();
/** Called when the app is to be closed. A handler that closes something that lies over the app instead answers true. */
export const onExit = layers.add;
/** A browser closes only windows that a script has opened; any other stays. */
export const exitApp = () => {
  if (!layers.press()) window.close();
};

const appStates = createHandlers<AppState>();
const visibleState = (): AppState => (document.visibilityState === 'visible' ? 'active' : 'background');
let appState = visibleState();
function changeAppState(state: AppState) {
  if (state === appState) return;
  appState = state;
  appStates.tell(state);
}
document.addEventListener('visibilitychange', () => changeAppState(visibleState()));
window.addEventListener('pagehide', () => changeAppState('background'));
window.addEventListener('pageshow', () => changeAppState(visibleState()));
/**
 * Has all drafts handed over before the program begins anew, and takes nothing more: on a slow network the page stays for a while,
 * and what is written there would get lost.
 */
export function takeLastWords() {
  changeAppState('background');
  const cover = document.createElement('dialog');
  cover.textContent = 'Đang tải…';
  // Below the middle, where the page itself may ask for patience.
  cover.style.cssText = 'margin-bottom: 15vh; border: 0; border-radius: 16px; outline: 0; color: #5f6368; font: 1rem system-ui, sans-serif';
  // The Escape key closes it.
  cover.onclose = () => cover.showModal();
  document.body.append(cover);
  cover.showModal();
  // The page in which formatted texts are written loses the focus by that, and hands its text over.
  return new Promise((resolve) => setTimeout(resolve, 100));
}
/** A page may be opened in the background, of which no event tells. */
export function onAppState(handler: (state: AppState) => void): Unsubscribe {
  if (appState !== 'active') queueMicrotask(() => appState !== 'active' && handler(appState));
  return appStates.add(handler);
}

export function onNetwork(handler: (state: NetworkState) => void): Unsubscribe {
  const report = () => handler({ isConnected: navigator.onLine });
  report();
  return listen(window, ['online', 'offline'], report);
}

const backKey = createHandlers<void, boolean>();
// Captured, as text fields don't pass on their key events. An open dialog closes by itself.
window.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.isComposing || document.querySelector('dialog[open]')) return;
  setTimeout(() => !event.defaultPrevented && backKey.press());
}, { capture: true });
/** Does what the key does. */
export function pressBackKey() {
  const alert = document.querySelector<HTMLDialogElement>('dialog[open]');
  if (alert) alert.close();
  else backKey.press();
}
/** The Escape key. The last handler added is asked first; answering true consumes it. */
export const onBackKey = backKey.add;

// The widgets know the space bar for buttons only: at a checkbox or a tab it would scroll the page.
window.addEventListener('keydown', (event) => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || !target.matches('[role=checkbox], [role=radio], [role=tab]')) return;
  event.preventDefault();
  if (!event.repeat) target.click();
}, { capture: true });

// The widgets' touch system leaves out the press of other mouse buttons, but not their release, and warns of it.
window.addEventListener('mouseup', (event) => event.button !== 0 && event.stopPropagation(), { capture: true });

export const onWindowSize = (handler: (size: WindowSize) => void): Unsubscribe =>
  listen(window, ['resize'], () => handler(windowSize()));

/** Browsers don't report their keyboard, only that less of the page can be seen. */
export function onKeyboardShown(handler: (event: KeyboardShown) => void): Unsubscribe {
  const view = window.visualViewport;
  if (!view) return () => undefined;
  return listen(view, ['resize'], () => {
    const top = view.offsetTop + view.height;
    const height = window.innerHeight - top;
    // Less than this is a toolbar that came or went, or a zoomed page.
    if (height < 120 || view.scale !== 1) return;
    handler({ height, endCoordinates: { screenX: 0, screenY: top, width: view.width, height } });
  });
}

function listen(target: EventTarget, names: string[], handler: () => void): Unsubscribe {
  names.forEach((name) => target.addEventListener(name, handler));
  return () => names.forEach((name) => target.removeEventListener(name, handler));
}
