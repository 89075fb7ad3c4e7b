import type { ContentState } from './engine';

const SHORT = 86;

/** Few words are written large. */
export function getClassEditorContainer(content: ContentState) {
  const blocks = content.getBlocksAsArray();
  const length = blocks.reduce((sum, block) => sum + block.getLength(), 0);
  return length > SHORT - blocks.length ? 'mdq-editor-small-font' : 'mdq-editor-big-font';
}
