import { useSelector } from 'react-redux';
import { useSignInFirst } from '../../../../base/components/signInFirst';
import type { Id, RootState } from '../../../../base/types';
import { getColorThread } from '../../../selectors';
import { ThreadColorPickerContainer } from '../color/ThreadColorPickerContainer';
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
  const colorThread = useSelector((state: RootState) => getColorThread(state, threadId));
  const signInFirst = useSignInFirst();
  const hide = () => onChange();
  const mute = () => {
    hide();
    signInFirst(() => onChange('mute'));
  };
  return (
    <>
      <ConversationMenu isVisible={option === 'menu'} onHide={hide} onMute={mute} onColor={() => onChange('color')} />
      {option === 'mute' && <MuteDialog threadId={threadId} onClose={hide} />}
      <ThreadColorPickerContainer threadId={threadId} statusColor={option === 'color'} colorSelected={colorThread} onHideSelectColor={hide} />
    </>
  );
}
