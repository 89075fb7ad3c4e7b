import type { KeyboardEvent } from 'react';
import { EditorState, selectedBlock } from '../../engine';
import type { EditorAccess, EditorPlugin } from '../../host/plugin';
import { DRAG_MARK, MediaBlock } from './MediaBlock';
import { MediaFocus } from './MediaFocus';
import { isMediaSelected, mediaOf, moveMedia, withWholeMedia, writeBehind } from './operations';

/** Draws pictures and films, each in a paragraph of its own, and lets them be handled as a whole. */
export function mediaPlugin(): EditorPlugin {
  const focus = new MediaFocus();
  let access: EditorAccess;

  const edit = (state: EditorState, change: (state: EditorState) => EditorState) => {
    if (!isMediaSelected(state)) return 'not-handled';
    access.setEditorState(change(state));
    return 'handled';
  };
  const step = (isForward: boolean, isAlongLine: boolean) => (event: KeyboardEvent) => {
    const state = access.getEditorState();
    const edge = isForward ? selectedBlock(state).getLength() : 0;
    const isAtEdge = !isAlongLine || state.getSelection().getStartOffset() === edge;
    const hasMoved = (!event.shiftKey || isMediaSelected(state)) && focus.step(isForward, isAtEdge);
    if (hasMoved) event.preventDefault();
    return hasMoved;
  };

  return {
    initialize(given) {
      access = given;
      focus.initialize(given);
    },
    onChange(given) {
      const state = withWholeMedia(given);
      focus.follow(state);
      return state;
    },
    blockRendererFn: (block) =>
      mediaOf(access.getEditorState().getCurrentContent(), block) && { component: MediaBlock as never, props: { focus } },
    onLeftArrow: step(false, true),
    onRightArrow: step(true, true),
    onUpArrow: step(false, false),
    onDownArrow: step(true, false),
    handleReturn: (_, state) => edit(state, writeBehind),
    /** The browser lets nobody write where a picture is. */
    keyBindingFn(event) {
      const isLetter = event.key.length === 1 && !event.ctrlKey && !event.metaKey && !event.altKey;
      if (isLetter && edit(access.getEditorState(), (state) => writeBehind(state, event.key)) === 'handled') event.preventDefault();
      return undefined;
    },
    /** What comes from no key, such as a word from an input method. Of lines others make paragraphs. */
    handleBeforeInput: (text, state) => (text.includes('\n') ? 'not-handled' : edit(state, () => writeBehind(state, text))),
    /** The app uploads files; here only the caret goes where they were dropped. */
    handleDroppedFiles(selection) {
      access.setEditorState(EditorState.acceptSelection(access.getEditorState(), selection));
      return 'handled';
    },
    handleDrop(selection, data) {
      const [mark, key] = (data as { data: DataTransfer }).data.getData('text').split(':');
      if (mark !== DRAG_MARK || !key) return 'not-handled';
      access.setEditorState(moveMedia(access.getEditorState(), key, selection));
      return 'handled';
    },
  };
}
