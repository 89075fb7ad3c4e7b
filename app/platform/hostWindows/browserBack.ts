import { pressBackKey } from '../app.web';

let windows = 0;
/** How many windows the browser's place in its history stands for. */
let entries = 0;

/** On a phone's width a window takes the whole page. */
export const windowsCoverApp = () => matchMedia('(max-width: 599px)').matches;

// Kept in the history itself, as going back doesn't say how far.
const entriesHere = () => (history.state as { windows?: number } | null)?.windows ?? 0;

/**
 * A phone's browser has no Escape key: its own way back leaves the page, and does so from under windows that cover it.
 * With an entry for each of them it leaves the window instead.
 */
export function keepEntries(windowCount: number) {
  windows = windowCount;
  if (windowsCoverApp()) {
    for (let entry = entriesHere() + 1; entry <= windows; entry++) history.pushState({ ...history.state, windows: entry }, '');
  }
  entries = entriesHere();
}

// Loaded before the app, whose navigation listens too: this is no change of its screens.
window.addEventListener('popstate', (event) => {
  const before = entries;
  entries = entriesHere();
  if (entries >= before) return;
  event.stopImmediatePropagation();
  // The entry of a window that was closed by other means leads on to what lies below.
  if (windows <= entries) return history.back();
  pressBackKey();
  // What was left may have been less than a window.
  keepEntries(windows);
});
