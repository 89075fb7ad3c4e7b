import { lineOfCaret } from '../../caret';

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
