import { EditorState, push, rangeIn, selectedBlock, spliceBlocks } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { emptyLine } from '../table/cells';
import { lineData } from '../table/editing';

const headings = new Set(['header-one', 'header-two', 'header-three', 'header-four', 'header-five', 'header-six']);
const runs = new Set(['blockquote', 'unordered-list-item', 'ordered-list-item', 'code-block']);

/** Return leads out of a heading, and out of a list, a quote or code from their empty line. */
export function blockBreakoutPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    handleReturn(_, state) {
      const changed = breakOut(state);
      if (!changed) return 'not-handled';
      access.setEditorState(changed);
      return 'handled';
    },
  };
}

function breakOut(state: EditorState): EditorState | undefined {
  const selection = state.getSelection();
  const block = selectedBlock(state);
  const isHeading = headings.has(block.getType());
  const isEmpty = block.getLength() === 0;
  const isAtStart = selection.getStartOffset() === 0;
  const isAtEnd = selection.getStartOffset() === block.getLength();
  if (!selection.isCollapsed() || !(isHeading ? isAtStart || isAtEnd : runs.has(block.getType()) && isEmpty)) return undefined;

  const content = state.getCurrentContent();
  const place = content.getBlocksAsArray().indexOf(block);
  const paragraph = emptyLine(lineData(block));
  const changed = isHeading
    ? spliceBlocks(content, isAtEnd ? place + 1 : place, 0, [paragraph])
    : spliceBlocks(content, place, 1, [paragraph]);
  const caret = rangeIn(isAtEnd ? paragraph.getKey() : block.getKey(), 0);
  return push(state, changed, 'split-block', caret);
}
