import { useSignInFirst } from '../../../../base/components/signInFirst';
import type { Id } from '../../../../base/types';
import { ThreadColorPicker } from '../color/ThreadColorPicker';
import { MuteDialog } from '../mute/MuteDialog';
import { ConversationMenu } from './ConversationMenu';

export type Option = 'menu' | 'mute' | 'color';

interface Props {
  threadId: Id;
  /** The dialog that is open. */
  option: Option | undefined;
  onChange: (option?: Option) => void;
}

/** The dialogs that the conversation's header opens. */
export function ConversationOptions({ threadId, option, onChange }: Props) {
  const signInFirst = useSignInFirst();
  const hide = () => onChange();
  const mute = () => {
    hide();
    signInFirst(() => onChange('mute'));
  };
  return (
    <>
      {option === 'menu' && <ConversationMenu onHide={hide} onMute={mute} onColor={() => onChange('color')} />}
      {option === 'mute' && <MuteDialog threadId={threadId} onClose={hide} />}
      {option === 'color' && <ThreadColorPicker threadId={threadId} onClose={hide} />}
    </>
  );
}
