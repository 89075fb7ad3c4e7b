const MARGIN = 8;

/** Where on the screen the line is that is being written. */
export function lineOfCaret() {
  const selection = getSelection();
  if (!selection?.rangeCount) return undefined;
  const line = selection.getRangeAt(0).getClientRects()[0];
  if (line) return line;
  // A caret beside an element has no place of its own.
  const node = selection.anchorNode;
  return (node instanceof Element ? node : node?.parentElement)?.getBoundingClientRect();
}

/** A phone's keyboard leaves little of the page, and what is inserted may be high. */
export function revealCaret() {
  const line = document.activeElement?.matches('[contenteditable]') ? lineOfCaret() : undefined;
  if (!line) return;
  if (line.bottom > innerHeight) scrollBy(0, line.bottom - innerHeight + MARGIN);
  else if (line.top < 0) scrollBy(0, line.top - MARGIN);
}
