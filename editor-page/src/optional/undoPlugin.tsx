import { EditorState } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import classes from '../styles/tools.module.css';
import { ToolButton } from './ToolButton';

export function undoPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    Overlay: ({ editorState }) => (
      <div className={classes.undo}>
        <ToolButton label="Hoàn tác" className={classes.pill} isDisabled={editorState.getUndoStack().isEmpty()} onPress={() => access.edit(EditorState.undo)}>
          ↺
        </ToolButton>
        <ToolButton label="Làm lại" className={classes.pill} isDisabled={editorState.getRedoStack().isEmpty()} onPress={() => access.edit(EditorState.redo)}>
          ↻
        </ToolButton>
      </div>
    ),
  };
}
