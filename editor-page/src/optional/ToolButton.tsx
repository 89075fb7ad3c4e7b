import type { ReactNode } from 'react';
import type { EditorState } from '../engine';
import type { EditorAccess } from '../host/plugin';
import classes from '../styles/tools.module.css';

/** What every tool over the text is given. */
export interface ToolProps {
  state: EditorState;
  access: EditorAccess;
}

interface Props {
  label: string;
  isActive?: boolean;
  isDisabled?: boolean;
  className?: string | undefined;
  onPress(): void;
  children: ReactNode;
}

/** Pressing it leaves the caret, and what is selected, in the text. */
export const ToolButton = ({ label, isActive, isDisabled, className = classes.button, onPress, children }: Props) => (
  <button
    type="button"
    title={label}
    aria-label={label}
    aria-pressed={isActive}
    disabled={isDisabled}
    className={className}
    onMouseDown={(event) => event.preventDefault()}
    onClick={onPress}
  >
    {children}
  </button>
);
