import { useEffect, useRef, useState, type KeyboardEvent } from 'react';
import { EditorState } from '../../engine';
import type { EditorAccess } from '../../host/plugin';
import { addLink } from '../../operations/insertions';
import classes from '../../styles/tools.module.css';

const START = 'https://';

export function LinkDialog({ access, onClose }: { access: EditorAccess; onClose(): void }) {
  const dialog = useRef<HTMLDialogElement>(null);
  const input = useRef<HTMLInputElement>(null);
  // The browser forgets what is selected in the text while the dialog has the focus.
  const [selection] = useState(() => access.getEditorState().getSelection());
  useEffect(() => dialog.current?.showModal(), []);

  function finish(address = '') {
    // Until then nothing else can have the focus.
    dialog.current?.close();
    onClose();
    access.getEditorRef()?.focus();
    access.edit((state) => {
      const selected = EditorState.forceSelection(state, selection);
      return address && address !== START ? addLink(selected, address) : selected;
    });
  }
  const add = () => finish(input.current?.value.trim());
  function addByKey(event: KeyboardEvent) {
    if (event.key !== 'Enter') return;
    // It would go on to the text, which has the focus by then.
    event.preventDefault();
    add();
  }
  return (
    <dialog ref={dialog} aria-label="Đường dẫn" className={classes.dialog} onCancel={() => finish()}>
      <h2>Đường dẫn</h2>
      <input ref={input} aria-label="Địa chỉ" defaultValue={START} autoFocus onKeyDown={addByKey} />
      <div className={classes.answers}>
        <button type="button" className={classes.answer} onClick={add}>OK</button>
        <button type="button" className={classes.answer} onClick={() => finish()}>Hủy</button>
      </div>
    </dialog>
  );
}
