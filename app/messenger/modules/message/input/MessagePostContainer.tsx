import type { ComponentType } from 'react';
import { InputFrame } from '../../../../base/components/input/InputFrame';
import { useDraft } from '../../../../base/components/input/useDraft';
import type { FieldInput, KeyboardPanelProps } from '../../../../base/components/richText';
import type { Id } from '../../../../base/types';
import { ChatInputSwitch } from './ChatInputSwitch';
import { useSendPhotos } from './useSendPhotos';

export interface ChatInputProps {
  threadId: Id;
  /** Receives the text field. */
  inputRef?: (input: FieldInput) => void;
}

interface Props extends ChatInputProps {
  /** Holds the input, and the keyboard of ours that serves it. */
  Frame: ComponentType<KeyboardPanelProps>;
}

/** All that the input of one conversation consists of. */
export function MessagePostContainer({ threadId, inputRef, Frame }: Props) {
  const field = useDraft(threadId);
  const sendPhotos = useSendPhotos(threadId);
  return (
    <InputFrame parentId={threadId} field={field} Frame={Frame} onPhotos={sendPhotos}>
      {(keyboard) => <ChatInputSwitch {...keyboard} threadId={threadId} field={field} setRefInput={inputRef} />}
    </InputFrame>
  );
}
