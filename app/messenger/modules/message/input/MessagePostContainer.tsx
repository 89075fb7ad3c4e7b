import { useState, type ComponentType } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { UserMentionSuggestions, type FieldInput, type KeyboardPanelProps } from '../../../../base/components/richText';
import type { Id } from '../../../../base/types';
import { getHeightKeyBoard } from '../../../../session/selectors';
import { ChatInputSwitch } from './ChatInputSwitch';
import { ChatKeyboard, type ChatKeyboardName } from './ChatKeyboard';
import { useDraft } from './useDraft';

export interface ChatInputProps {
  threadId: Id;
  /** Receives the text field. */
  inputRef?: (input: FieldInput) => void;
}

interface Props extends ChatInputProps {
  /** Holds the input, and the keyboard of ours that serves it. */
  Frame: ComponentType<KeyboardPanelProps>;
}

const DEFAULT_HEIGHT = 250;
/** Share of the window's height: on a phone on its side, a keyboard as high as upright would hide the conversation. */
const MOST_OF_WINDOW = 0.4;

/** All that the input of one conversation consists of. */
export function MessagePostContainer({ threadId, inputRef, Frame }: Props) {
  const field = useDraft(threadId);
  const height = Math.min(useSelector(getHeightKeyBoard) || DEFAULT_HEIGHT, useWindowDimensions().height * MOST_OF_WINDOW);
  const [customKeyboard, setCustomKeyboard] = useState<ChatKeyboardName>();
  const closeKeyboard = () => setCustomKeyboard(undefined);
  return (
    <Frame
      height={height}
      keyboard={customKeyboard && <ChatKeyboard {...{ threadId, field, height }} name={customKeyboard} onClose={closeKeyboard} />}
    >
      <UserMentionSuggestions field={field} />
      <ChatInputSwitch
        {...{ threadId, field, customKeyboard }}
        setRefInput={inputRef}
        onFocus={(focus) => setCustomKeyboard(focus === 'InputFocus' ? undefined : focus)}
      />
    </Frame>
  );
}
