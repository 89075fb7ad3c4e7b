import { createHandlers } from '../../../platform/handlers';
import { addMark, changeText, type StyledText, type TextRange } from './styledText';

/** Holds a field's text and caret, so that typing redraws the field and not the screen around it. */
export class FieldStore {
  selection: TextRange;
  private value: StyledText;
  private readonly followers = createHandlers<void>();
  private readonly keys = createHandlers<string, boolean>();

  constructor(text = '') {
    this.value = { text, marks: [] };
    this.selection = { start: text.length, end: text.length };
  }

  get text() {
    return this.value.text;
  }

  getValue = () => this.value;

  /** Tells of each change of the text or its marks. */
  follow = this.followers.add;

  /** In a browser, what lies open for the text hears of the keys first. Answering true consumes one. */
  onKey = this.keys.add;
  pressKey = this.keys.press;

  /** Takes over what a field reports. */
  change(text: string, caret: number) {
    if (text === this.text) return;
    this.selection = { start: caret, end: caret };
    this.set(changeText(this.value, text, caret));
  }

  select({ start, end }: TextRange) {
    this.selection = { start, end };
  }

  /** Brings back a text with its marks. */
  set(value: StyledText) {
    this.value = value;
    this.followers.tell();
  }

  /** Puts a text in place of a range, with the caret behind it. A drawn field does this its own way, and reports it. */
  write = ({ start, end }: TextRange, text: string) =>
    this.change(this.text.slice(0, start) + text + this.text.slice(end), start + text.length);

  /** Writes a text of which the beginning has styles. */
  writeMarked({ start, end }: TextRange, text: string, behind: string, styles: string[]) {
    this.write({ start, end }, text + behind);
    this.set(addMark(this.value, { start, end: start + text.length, styles }));
  }

  clear() {
    this.write({ start: 0, end: this.text.length }, '');
  }
}
