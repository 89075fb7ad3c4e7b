/** The deepest that the editor lets items lie. */
export const DEEPEST = 4;
const NUMBERED = 'ordered-list-item';

export const isListItem = ({ type }: { type: string }) => type === NUMBERED || type === 'unordered-list-item';

/** Counts the items of one list, from the top. Deeper items interrupt no numbers. */
export class ListNumbers {
  private readonly counts: number[] = [];

  /** The number of the next item, if it has one. */
  next({ type, depth }: { type: string; depth: number }): number | undefined {
    const level = Math.min(depth, DEEPEST);
    const isNumbered = type === NUMBERED;
    this.counts.splice(isNumbered ? level + 1 : level);
    if (!isNumbered) return undefined;
    const number = (this.counts[level] ?? 0) + 1;
    this.counts[level] = number;
    return number;
  }
}
