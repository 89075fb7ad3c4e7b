import { useState } from 'react';
import type { EditorAccess, EditorPlugin } from '../../host/plugin';
import type { ToolProps } from '../ToolButton';
import { BlockToolbar } from './BlockToolbar';
import { InlineToolbar } from './InlineToolbar';
import { followMouse, forgetMouse } from './mouseSelectionPoint';

/** One at a time. */
function Toolbars(tools: ToolProps) {
  const [isBlockOpen, setBlockOpen] = useState(false);
  return (
    <>
      {!isBlockOpen && <InlineToolbar {...tools} />}
      <BlockToolbar {...tools} isOpen={isBlockOpen} onOpen={setBlockOpen} />
    </>
  );
}

/** Tools for those who write in the page alone, without an app around it. */
export function toolbarPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize(given) {
      access = given;
      followMouse();
    },
    onUpArrow: forgetMouse,
    onDownArrow: forgetMouse,
    onLeftArrow: forgetMouse,
    onRightArrow: forgetMouse,
    Overlay: ({ editorState }) => <Toolbars state={editorState} access={access} />,
  };
}
