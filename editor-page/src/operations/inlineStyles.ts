import type { StyleReport } from '../../../app/richText/editorPage';
import { EditorState, Modifier, push, selectedBlock, selectedBlocks, textRanges, type ContentState, type DraftInlineStyle } from '../engine';

/** What typing marks strike out has a name of its own, for readers too. Whoever writes sees one style. */
const TYPED_STRIKE = 'STRIKETHROUGH';
const namesOf = (styles: DraftInlineStyle) => styles.toArray().map((style) => (style === TYPED_STRIKE ? 'STRIKE' : style));

/** Those of each selected letter. */
const selectedStyles = (state: EditorState): string[][] =>
  textRanges(state).flatMap((range) => {
    const letters = state.getCurrentContent().getBlockForKey(range.getStartKey()).getCharacterList();
    return letters.slice(range.getStartOffset(), range.getEndOffset()).toArray().map((letter) => namesOf(letter.getStyle()));
  });

/** Those that the next letter takes, or those of any selected one. */
export function currentStyles(state: EditorState): string[] {
  const styles = state.getSelection().isCollapsed() ? namesOf(state.getCurrentInlineStyle()) : selectedStyles(state).flat();
  return [...new Set(styles)];
}

/** Those that the next letter takes, or those of all selected ones. */
export function sharedStyles(state: EditorState): string[] {
  if (state.getSelection().isCollapsed()) return currentStyles(state);
  const [first = [], ...others] = selectedStyles(state);
  return first.filter((style) => others.every((styles) => styles.includes(style)));
}

/** That of the first text: pictures stay what they are. */
const selectedType = (state: EditorState) =>
  (selectedBlocks(state).find((block) => block.getType() !== 'atomic') ?? selectedBlock(state)).getType();

export const reportStyles = (state: EditorState): StyleReport => ({
  inlineStyle: currentStyles(state),
  fillInlineStyle: sharedStyles(state),
  blockType: selectedType(state),
});

/** One undo step, and none when nothing changes. */
export function changeStyles(state: EditorState, removed: string[], added: string[], content = state.getCurrentContent()): EditorState {
  const selection = state.getSelection();
  const names = removed.includes('STRIKE') ? [...removed, TYPED_STRIKE] : removed;
  if (selection.isCollapsed()) {
    const rest = state.getCurrentInlineStyle().filter((style) => !names.includes(style!)).toOrderedSet();
    return EditorState.setInlineStyleOverride(state, rest.union(added));
  }
  const cleared = names.reduce((changed, style) => Modifier.removeInlineStyle(changed, selection, style), content);
  const styled = added.reduce((changed, style) => Modifier.applyInlineStyle(changed, selection, style), cleared);
  return push(state, styled, 'change-inline-style', selection);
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

/** The engine's own way makes a text of a picture among the selected, or changes nothing at all. */
const withBlockType = (state: EditorState, type: string): ContentState =>
  textRanges(state).reduce((content, range) => Modifier.setBlockType(content, range, type), state.getCurrentContent());

export const toggleBlockType = (state: EditorState, type: string): EditorState =>
  push(state, withBlockType(state, selectedType(state) === type ? 'unstyled' : type), 'change-block-type', state.getSelection());

export const clearStyles = (state: EditorState): EditorState => changeStyles(state, currentStyles(state), [], withBlockType(state, 'unstyled'));
