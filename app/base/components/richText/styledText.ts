/** Offsets count UTF-16 units, as the fields of phone and browser do. */
export interface TextRange {
  start: number;
  end: number;
}

/** Names of styles over a range. A name without a look of its own marks what the range stands for. */
interface Mark extends TextRange {
  styles: string[];
}

export interface StyledText {
  text: string;
  marks: readonly Mark[];
}

export interface Run {
  text: string;
  styles: string[];
}

function commonHead(one: string, other: string, limit: number) {
  let length = 0;
  while (length < limit && one[length] === other[length]) length++;
  return length;
}

function commonTail(one: string, other: string, limit: number) {
  let length = 0;
  while (length < limit && one.at(-1 - length) === other.at(-1 - length)) length++;
  return length;
}

/** Takes over a changed text; the marks stay on their letters. The caret tells which of several equal letters is the new one. */
export function changeText({ text: before, marks }: StyledText, text: string, caret: number): StyledText {
  const shorter = Math.min(before.length, text.length);
  const behindCaret = commonTail(before, text, Math.min(shorter, text.length - caret));
  const from = commonHead(before, text, shorter - behindCaret);
  const to = before.length - commonTail(before, text, shorter - from);
  const growth = text.length - before.length;
  const moved = marks.map(({ start, end, styles }) => ({
    start: start < from ? start : Math.max(start, to) + growth,
    end: end > to ? end + growth : Math.min(end, from),
    styles,
  }));
  return { text, marks: moved.filter(({ start, end }) => start < end) };
}

export const addMark = ({ text, marks }: StyledText, mark: Mark): StyledText => ({
  text,
  marks: [...marks, mark].sort((one, other) => one.start - other.start),
});

/** The text in pieces of one style each. */
export function runsOf({ text, marks }: StyledText): Run[] {
  const borders = new Set([0, text.length, ...marks.flatMap(({ start, end }) => [start, end])]);
  const ends = [...borders].sort((one, other) => one - other);
  return ends.slice(1).map((end, index) => {
    const start = ends[index]!;
    const over = marks.filter((mark) => mark.start <= start && mark.end >= end);
    return { text: text.slice(start, end), styles: over.flatMap(({ styles }) => styles) };
  });
}
