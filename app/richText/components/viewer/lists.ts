import type { RichTextBlock } from '../../document';

/** Items lie no deeper than the editor lets them. */
export const DEEPEST = 4;
const NUMBERED = 'ordered-list-item';

export const isListItem = ({ type }: RichTextBlock) => type === NUMBERED || type === 'unordered-list-item';

/** The numbers of the blocks that are items of a numbered list. Whatever stands between two lists ends the first. */
export function listNumbers(blocks: RichTextBlock[]): Map<RichTextBlock, number> {
  const numbers = new Map<RichTextBlock, number>();
  const counts: number[] = [];
  for (const block of blocks) {
    const level = Math.min(block.depth, DEEPEST);
    const isNumbered = block.type === NUMBERED;
    counts.splice(isNumbered ? level + 1 : isListItem(block) ? level : 0);
    if (!isNumbered) continue;
    while (counts.length <= level) counts.push(0);
    counts[level]! += 1;
    numbers.set(block, counts[level]!);
  }
  return numbers;
}
