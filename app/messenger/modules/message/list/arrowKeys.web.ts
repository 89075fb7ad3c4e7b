import type { View } from 'react-native';

const ROW = '[role=article]';
const CONTROL = ':is(a[href], button, video, iframe, [tabindex]):not([tabindex="-1"])';
let names = 0;

/**
 * Makes the messages in a view one stop of the Tab key, however many links and buttons they have: arrow keys go from
 * message to message, and Tab goes on into the chosen one.
 */
export function arrowKeys(around: View | null) {
  const list = (around as unknown as Element | null)?.querySelector<HTMLElement>('[role=region]');
  if (!list) return;
  let chosen: HTMLElement | null = null;
  /** Where to go on when the focus comes back. */
  let latest: HTMLElement | null = null;
  /** Their Tab stops were taken from them. */
  const closed = new WeakSet<Element>();

  const closeOthers = () => {
    for (const control of list.querySelectorAll<HTMLElement>(`${ROW} ${CONTROL}`)) {
      if (chosen?.contains(control)) continue;
      closed.add(control);
      control.tabIndex = -1;
    }
  };
  const choose = (row: HTMLElement | null) => {
    if (row === chosen) return;
    chosen = row;
    latest = row ?? latest;
    // Else it would be a second stop on the way back.
    list.tabIndex = row ? -1 : 0;
    row?.querySelectorAll<HTMLElement>('[tabindex]').forEach((control) => {
      if (closed.delete(control)) control.tabIndex = 0;
    });
    // Screen readers say all of it.
    row?.setAttribute('aria-labelledby', (row.id ||= `message-row-${++names}`));
    closeOthers();
  };

  const drawn = () =>
    [...list.querySelectorAll<HTMLElement>(ROW)]
      .map((row) => ({ row, ...edgesOf(row) }))
      .sort((one, other) => one.top - other.top);

  list.addEventListener('focusin', ({ target }) => {
    const row = (target as Element).closest<HTMLElement>(ROW);
    if (row || !list.matches(':focus-visible')) return choose(row);
    const view = edgesOf(list);
    const inView = drawn().filter(({ top, bottom }) => top < view.bottom && bottom > view.top);
    const next = inView.find(({ row: one }) => one === latest) ?? inView.at(-1);
    next?.row.focus({ preventScroll: true });
  });
  list.addEventListener('focusout', ({ relatedTarget }) => {
    if (!list.contains(relatedTarget as Node | null)) choose(null);
  });
  list.addEventListener('keydown', (event) => {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    // With Shift they mark text.
    if (!step || !chosen || event.shiftKey || event.target instanceof HTMLVideoElement) return;
    const view = edgesOf(list);
    const rows = drawn();
    const place = rows.findIndex(({ row }) => row === chosen);
    const next = rows[place + step];
    const current = rows[place];
    // The browser scrolls through what is higher than the list, and to what isn't drawn yet.
    if (!next || !current || (step < 0 ? current.top < view.top - 1 : current.bottom > view.bottom + 1)) return;
    event.preventDefault();
    next.row.focus({ preventScroll: true });
    next.row.scrollIntoView({ block: 'nearest' });
  });
  new MutationObserver(() => {
    closeOthers();
    if (!latest || latest.isConnected) return;
    // Rows that are deleted, or too far away to be drawn, take the focus with them.
    latest = null;
    if (document.activeElement === document.body) list.focus({ preventScroll: true });
  }).observe(list, { childList: true, subtree: true });
  closeOthers();
}

function edgesOf(element: Element) {
  const { top, bottom } = element.getBoundingClientRect();
  return { top, bottom };
}
