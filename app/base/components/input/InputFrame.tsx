import { useState, type ComponentType, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { getHeightKeyBoard } from '../../../session/selectors';
import type { Id } from '../../types';
import { KeyboardAccessory, UserMentionSuggestions, type FieldStore, type KeyboardPanelProps } from '../richText';
import { InputKeyboard, type InputFocus, type KeyboardName, type PhotoKeyboardProps } from './InputKeyboard';

export interface KeyboardChoice {
  customKeyboard: KeyboardName | undefined;
  onFocus: (focus: InputFocus) => void;
}

interface Props extends PhotoKeyboardProps {
  /** The thread or entry that is written to. */
  parentId: Id;
  field: FieldStore;
  /** Holds the input, and the keyboard of ours that serves it. */
  Frame?: ComponentType<KeyboardPanelProps>;
  /** Draws the input itself. */
  children: (keyboard: KeyboardChoice) => ReactNode;
}

const DEFAULT_HEIGHT = 250;
/** Share of the window's height: on a phone on its side, a keyboard as high as upright would hide the conversation. */
const MOST_OF_WINDOW = 0.4;

/** What stands around every input: the people it can mention above it, and our keyboards below. */
export function InputFrame({ parentId, field, Frame = KeyboardAccessory, children, ...photos }: Props) {
  const height = Math.min(useSelector(getHeightKeyBoard) || DEFAULT_HEIGHT, useWindowDimensions().height * MOST_OF_WINDOW);
  const [customKeyboard, setCustomKeyboard] = useState<KeyboardName>();
  const closeKeyboard = () => setCustomKeyboard(undefined);
  return (
    <Frame
      height={height}
      keyboard={customKeyboard && (
        <InputKeyboard {...photos} {...{ parentId, field, height }} name={customKeyboard} onClose={closeKeyboard} />
      )}
    >
      <UserMentionSuggestions field={field} />
      {children({ customKeyboard, onFocus: (focus) => setCustomKeyboard(focus === 'InputFocus' ? undefined : focus) })}
    </Frame>
  );
}
