import { useState } from 'react';
import { useSelector } from 'react-redux';
import { KeyboardAccessory, type CommentStore, type FieldInput } from '../../../../base/components/richText';
import type { Id } from '../../../../base/types';
import { getHeightKeyBoard } from '../../../../shell/selectors';
import type { ChatKeyboard } from './keyboards';
import { MessagePostContainer } from './MessagePostContainer';

export interface ChatInputProps {
  threadId: Id;
  activeMentionSuggestion?: (isActive: boolean) => void;
  changeSearchKey?: (key: string) => void;
  searchKey?: string;
  inputRef?: (input: FieldInput) => void;
  commentStore?: CommentStore;
}

/** The input of a conversation in the main app. */
export function ChatKeyboardAccessory({ threadId, inputRef, ...mentions }: ChatInputProps) {
  const height = useSelector(getHeightKeyBoard) ?? 250;
  const [customKeyboard, setCustomKeyboard] = useState<ChatKeyboard>();
  return (
    <KeyboardAccessory height={height}>
      <MessagePostContainer
        {...mentions}
        threadId={threadId}
        setRefInput={inputRef}
        customKeyboard={customKeyboard}
        onFocus={(focus) => setCustomKeyboard(focus === 'InputFocus' ? undefined : focus)}
      />
    </KeyboardAccessory>
  );
}
