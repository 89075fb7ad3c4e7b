import { EditorState, Modifier, push, rangeIn, selectedBlock, type ContentState, type DraftInlineStyle } from '../engine';

/**
 * The engine gives a composed word the style of the text around it, and nobody could undo it. This one has the style
 * that was chosen for it, and is a step of its own.
 */
export class ComposedWord {
  private readonly styles: DraftInlineStyle | undefined;
  private readonly blockKey: string;
  private readonly place: number;
  private before: EditorState;

  /** Made from the state in which the word is begun. */
  constructor(state: EditorState) {
    const selection = state.getSelection();
    this.styles = state.getInlineStyleOverride() ?? (selection.isCollapsed() ? undefined : state.getCurrentInlineStyle());
    this.blockKey = selection.getStartKey();
    this.place = selection.getStartOffset();
    this.before = state;
  }

  /** The word takes the place of what was selected. */
  start(state: EditorState) {
    this.before = state;
  }

  /** From the engine's state with the word in it. */
  finish(state: EditorState): EditorState {
    const content = this.style(state.getCurrentContent());
    if (content === this.before.getCurrentContent()) return state;
    return EditorState.acceptSelection(push(this.before, content, 'insert-characters'), state.getSelection());
  }

  private style(content: ContentState): ContentState {
    const block = content.getBlockForKey(this.blockKey);
    const added = block ? block.getLength() - selectedBlock(this.before).getLength() : 0;
    if (!this.styles || added <= 0) return content;
    const word = block.getText().slice(this.place, this.place + added);
    const range = rangeIn(this.blockKey, this.place, this.place + added);
    return Modifier.replaceText(content, range, word, this.styles, block.getEntityAt(this.place) ?? undefined);
  }
}
