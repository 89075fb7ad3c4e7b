/*
 * Turns dropped image files into data URLs and adds them to the document as image entities. The
 * drop first moves the selection to where the files fell; reading then goes on after the handler
 * has returned.
 */
import { entityTypes } from '../../../app/richText/document';
import { EditorState } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { addEntity } from '../operations/insertions';

const read = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

/** Pictures that are dropped on the text become part of it. */
export function imagePlugin(): EditorPlugin {
  let access: EditorAccess;

  async function insert(files: Blob[]) {
    // Meanwhile somebody may write on.
    const sources = await Promise.all(files.map(read));
    // Works on the state at this moment, not the one at the drop. Each picture is added to the
    // result of the one before, in the order of the files.
    access.edit((state) => sources.reduce((last, src) => addEntity(last, { src }, entityTypes.image), state));
  }

  return {
    initialize: (given) => void (access = given),
    handleDroppedFiles(selection, files) {
      access.setEditorState(EditorState.acceptSelection(access.getEditorState(), selection));
      void insert(files.filter(({ type }) => type.startsWith('image/')));
      return 'handled';
    },
  };
}
