import type { FieldStore } from './FieldStore';

/** What screens may ask of the field on the screen. */
export interface FieldInput {
  focus: () => void;
  blur: () => void;
}

export interface RichTextFieldProps {
  store: FieldStore;
  accessibilityLabel: string;
  color: string;
  placeholder?: string | undefined;
  /** The field grows up to this, and scrolls from then on. */
  maxHeight: number;
  /** False while another keyboard stands in the system keyboard's place. */
  softKeyboard?: boolean | undefined;
  /** Takes the caret as soon as it is drawn, where there is a mouse: elsewhere a keyboard would cover the screen. */
  autoFocus?: boolean | undefined;
  /** Receives the field once it is drawn. */
  setRefInput?: ((input: FieldInput) => void) | undefined;
  /** Also a press in the focused field that asks for the system keyboard. */
  onFocus?: (() => void) | undefined;
  onBlur?: (() => void) | undefined;
  /** The Enter key of a keyboard on the desk; Shift+Enter breaks the line. */
  onSubmit?: (() => void) | undefined;
}
