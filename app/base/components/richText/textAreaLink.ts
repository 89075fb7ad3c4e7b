import type { FieldStore } from './FieldStore';
import type { StyledText, TextRange } from './styledText';

/** Keeps a text area and its store in step, without taking the browser's undo history from the user. */
export class TextAreaLink {
  /** While this lasts, the text area loses and regains the focus without anybody having moved it. */
  isSettling = false;
  private isComposing = false;
  /** By text: undoing brings back letters, but not their marks. */
  private readonly marked = new Map<string, StyledText>();

  constructor(private readonly area: HTMLTextAreaElement, private readonly store: FieldStore) {}

  attach() {
    const { area, store } = this;
    area.value = store.text;
    const write = store.write;
    store.write = this.write;
    const compose = ({ type }: Event) => void (this.isComposing = type === 'compositionstart');
    area.addEventListener('compositionstart', compose);
    area.addEventListener('compositionend', compose);
    const unfollow = store.follow(() => {
      const value = store.getValue();
      if (value.marks.length > 0) this.marked.set(value.text, value);
    });
    return () => {
      store.write = write;
      area.removeEventListener('compositionstart', compose);
      area.removeEventListener('compositionend', compose);
      unfollow();
    };
  }

  report({ inputType = '' }: Partial<InputEvent>) {
    const { value, selectionStart } = this.area;
    this.store.change(value, selectionStart);
    const known = inputType.startsWith('history') && this.marked.get(value);
    if (known) this.store.set(known);
  }

  reportSelection() {
    const { value, selectionStart, selectionEnd } = this.area;
    if (value === this.store.text) this.store.select({ start: selectionStart, end: selectionEnd });
  }

  private readonly write = ({ start, end }: TextRange, text: string) => {
    const { area, store } = this;
    const expected = area.value.slice(0, start) + text + area.value.slice(end);
    if (this.isComposing) this.settle();
    if (document.activeElement === area) {
      area.setSelectionRange(start, end);
      // Out of use but for this: nothing else writes so that it can be undone.
      document.execCommand(text ? 'insertText' : 'delete', false, text);
    }
    if (area.value !== expected) {
      area.value = expected;
      area.setSelectionRange(start + text.length, start + text.length);
    }
    store.change(expected, start + text.length);
  };

  /** Nobody writes yet: what makes room for that isn't told. */
  takeCaret() {
    this.isSettling = true;
    this.area.focus({ preventScroll: true });
    this.isSettling = false;
  }

  /** A word that is being composed would be written again over the new text. Leaving the field keeps it as it stands. */
  private settle() {
    this.isSettling = true;
    this.area.blur();
    this.takeCaret();
  }
}
