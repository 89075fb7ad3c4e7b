import { useSyncExternalStore } from 'react';
import { onBackKey, onExit, type Unsubscribe } from '../../app.web';
import { coverScreens } from '../../browser/browserBack';
import { createHandlers } from '../../handlers';
import { onLink } from '../../links/openAddress.web';
import { setHostHandlers, type SharedContent } from '../hostEvents.web';

interface HostWindow {
  key: number;
  root: string;
  /** Where it opens: the first place that no other has. */
  slot: number;
  initialProps: { threadId?: string };
}

/** In the order in which they lie on one another. */
let windows: readonly HostWindow[] = [];
let lastKey = 0;
let shared: SharedContent = { type: '', value: '' };
const followers = createHandlers<void>();
const backKeys = new Map<number, Unsubscribe[]>();

/** On a phone's width a window takes the whole page. */
const windowsCoverApp = () => matchMedia('(max-width: 599px)').matches;

function setWindows(next: readonly HostWindow[]) {
  windows = next;
  followers.tell();
}

export const useWindows = () => useSyncExternalStore(followers.add, () => windows);

/** A window that shows the same already comes to the front. */
export function openWindow(root: string, threadId?: string) {
  const same = windows.find((window) => window.root === root && window.initialProps.threadId === threadId);
  if (same) return raiseWindow(same.key);
  const key = ++lastKey;
  // Added before the window's screens add theirs, as the last handler is asked first.
  const unlisten = onBackKey(() => {
    closeWindow(key);
    return true;
  });
  backKeys.set(key, windowsCoverApp() ? [unlisten, coverScreens()] : [unlisten]);
  let slot = 0;
  while (windows.some((window) => window.slot === slot)) slot += 1;
  setWindows([...windows, { key, root, slot, initialProps: threadId ? { threadId } : {} }]);
}

export function raiseWindow(key: number) {
  if (windows.at(-1)?.key === key) return;
  setWindows([...windows.filter((window) => window.key !== key), ...windows.filter((window) => window.key === key)]);
}

export function closeWindow(key: number | undefined) {
  if (key === undefined) return;
  backKeys.get(key)?.forEach((undo) => undo());
  backKeys.delete(key);
  setWindows(windows.filter((window) => window.key !== key));
}

/** Opens the share extension, as a phone does when another app shares something. */
export function shareWith(content: SharedContent) {
  shared = content;
  closeWindow(windows.find(({ root }) => root === 'MyShareEx')?.key);
  openWindow('MyShareEx');
}

onExit(() => {
  const isAnyOpen = windows.length > 0;
  closeWindow(windows.at(-1)?.key);
  return isAnyOpen;
});

// A link leads to a screen of the app, which windows would cover on a phone's width.
onLink(() => {
  if (windowsCoverApp()) windows.forEach(({ key }) => closeWindow(key));
});

setHostHandlers({
  RNMdqMbHover: { open: (threadId) => openWindow('MessageListFrameLayout', threadId) },
  MainSetLibModule: {
    // Phones listen for headphones here; a browser switches its sound by itself.
    startTrackingAudioJackPlug: () => undefined,
    startWindow: openWindow,
    // The call comes from the window that was touched last, which is the front one.
    updateWindow(root, threadId) {
      setWindows(windows.map((window) => (window === windows.at(-1) ? { ...window, root, initialProps: { threadId } } : window)));
    },
    stopWindow: () => closeWindow(windows.at(-1)?.key),
  },
  shareExtensionModule: {
    data: () => Promise.resolve(shared),
    close: () => closeWindow(windows.find(({ root }) => root === 'MyShareEx')?.key),
  },
});

// A phone's host keeps what was shared while the program starts anew, as it does after a sign-in. Here the page stores it, but only a
// text: the address of a file is valid for one run.
const SHARED = 'shared text';
window.addEventListener('pagehide', () => {
  const isOpen = windows.some(({ root }) => root === 'MyShareEx');
  sessionStorage.setItem(SHARED, isOpen && !shared.name ? shared.value : '');
});
const left = sessionStorage.getItem(SHARED);
sessionStorage.removeItem(SHARED);
if (left) shareWith({ type: 'text/plain', value: left });
