import { EditorState, Modifier, rangeIn, selectedBlock, type DraftInlineStyle } from '../engine';

/** The engine gives a composed word the style of the text around it. This one gives it the style that was chosen for it. */
export class ComposedWord {
  private readonly styles: DraftInlineStyle | undefined;
  private readonly blockKey: string;
  private readonly place: number;
  private length = 0;

  /** Made from the state in which the word is begun. */
  constructor(state: EditorState) {
    const selection = state.getSelection();
    this.styles = state.getInlineStyleOverride() ?? (selection.isCollapsed() ? undefined : state.getCurrentInlineStyle());
    this.blockKey = selection.getStartKey();
    this.place = selection.getStartOffset();
  }

  /** The word takes the place of what was selected. */
  start(state: EditorState) {
    this.length = selectedBlock(state).getLength();
  }

  style(state: EditorState): EditorState {
    const content = state.getCurrentContent();
    const block = content.getBlockForKey(this.blockKey);
    const added = block ? block.getLength() - this.length : 0;
    if (!this.styles || added <= 0) return state;
    const word = block.getText().slice(this.place, this.place + added);
    const range = rangeIn(this.blockKey, this.place, this.place + added);
    const styled = Modifier.replaceText(content, range, word, this.styles, block.getEntityAt(this.place) ?? undefined);
    return EditorState.set(state, { currentContent: styled.merge({ selectionAfter: content.getSelectionAfter(), selectionBefore: content.getSelectionBefore() }) as typeof content });
  }
}
