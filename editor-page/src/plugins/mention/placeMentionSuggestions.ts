const GAP = 4;

/** Under the line that is being written, or above it where there is more room. */
export function placeMentionSuggestions(list: HTMLElement) {
  const line = lineOfCaret();
  if (!line) return;
  const below = innerHeight - line.bottom - GAP;
  const above = line.top - GAP;
  const height = list.scrollHeight + list.offsetHeight - list.clientHeight;
  const isBelow = height <= below || below >= above;
  const shown = Math.min(height, isBelow ? below : above);
  const top = isBelow ? line.bottom + GAP : line.top - GAP - shown;
  Object.assign(list.style, { top: `${top + scrollY}px`, maxHeight: `${shown}px` });
}

function lineOfCaret() {
  const selection = getSelection();
  if (!selection?.rangeCount) return undefined;
  const line = selection.getRangeAt(0).getClientRects()[0];
  if (line) return line;
  // A caret beside an element has no place of its own.
  const node = selection.anchorNode;
  return (node instanceof Element ? node : node?.parentElement)?.getBoundingClientRect();
}
