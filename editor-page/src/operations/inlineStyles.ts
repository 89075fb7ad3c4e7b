import type { StyleReport } from '../../../app/richText/editorPage';
import { EditorState, Modifier, push, RichUtils, selectedBlock, selectedBlocks } from '../engine';

const selectedCharacters = (state: EditorState) => {
  const selection = state.getSelection();
  const blocks = selectedBlocks(state);
  return blocks.flatMap((block, index) =>
    block
      .getCharacterList()
      .slice(index === 0 ? selection.getStartOffset() : 0, index === blocks.length - 1 ? selection.getEndOffset() : block.getLength())
      .toArray(),
  );
};

/** Those that the next letter takes, or those of any selected character. */
export function currentStyles(state: EditorState): string[] {
  if (state.getSelection().isCollapsed()) return state.getCurrentInlineStyle().toArray();
  return [...new Set(selectedCharacters(state).flatMap((character) => character.getStyle().toArray()))];
}

/** Those that the next letter takes, or those of all selected characters. */
export function sharedStyles(state: EditorState): string[] {
  if (state.getSelection().isCollapsed()) return currentStyles(state);
  const [first, ...others] = selectedCharacters(state);
  return first?.getStyle().toArray().filter((style) => others.every((character) => character.hasStyle(style))) ?? [];
}

export const reportStyles = (state: EditorState): StyleReport => ({
  inlineStyle: currentStyles(state),
  fillInlineStyle: sharedStyles(state),
  blockType: selectedBlock(state).getType(),
});

/** One undo step, and none when nothing changes. */
export function changeStyles(state: EditorState, removed: string[], added: string[]): EditorState {
  const selection = state.getSelection();
  if (selection.isCollapsed()) {
    const rest = state.getCurrentInlineStyle().filter((style) => !removed.includes(style!)).toOrderedSet();
    return EditorState.setInlineStyleOverride(state, rest.union(added));
  }
  const cleared = removed.reduce((content, style) => Modifier.removeInlineStyle(content, selection, style), state.getCurrentContent());
  const styled = added.reduce((content, style) => Modifier.applyInlineStyle(content, selection, style), cleared);
  return push(state, styled, 'change-inline-style');
}

/** A text that has the style only in part gets it first. */
export const toggleInlineStyle = (state: EditorState, style: string): EditorState =>
  sharedStyles(state).includes(style) ? changeStyles(state, [style], []) : changeStyles(state, [], [style]);

/** Of "color:red" and its like a character has one. The value that it has already takes it off. */
export function toggleInlineStyleMultiValue(state: EditorState, attribute: string, value?: string): EditorState {
  const style = `${attribute}:${value}`;
  const replaced = currentStyles(state).filter((name) => name.startsWith(`${attribute}:`));
  return changeStyles(state, replaced, value && !sharedStyles(state).includes(style) ? [style] : []);
}

export const toggleBlockType = (state: EditorState, type: string): EditorState => RichUtils.toggleBlockType(state, type);
