import { useDispatch } from 'react-redux';
import { lazyScreen } from '../../../../base/components/lazyScreen';
import { MediaKeyboardScreen } from '../../../../base/components/photos/MediaKeyboardScreen';
import type { FieldStore } from '../../../../base/components/richText';
import type { Id } from '../../../../base/types';
import { uiApp2Actions, uiAppActions } from '../../../actions';
import { useSendPhotos } from './useSendPhotos';

const EmojiKeyboard = lazyScreen(
  'EmojiKeyboard',
  async () => (await import('../../../../base/components/emojiKeyboard/EmojiKeyboardTabs')).EmojiKeyboardTabs,
);

export type ChatKeyboardName = 'EmojiKeyboard' | 'MediaKeyboard';
/** What an input asks for: one of our keyboards, or the system's. */
export type InputFocus = ChatKeyboardName | 'InputFocus';

interface Props {
  name: ChatKeyboardName;
  threadId: Id;
  field: FieldStore;
  height: number;
  onClose: () => void;
}

/** What can stand in the system keyboard's place while somebody writes. */
export function ChatKeyboard({ name, threadId, field, height, onClose }: Props) {
  const dispatch = useDispatch();
  const sendPhotos = useSendPhotos(threadId);
  const pickEmoji = (emoji: string) => {
    dispatch(uiAppActions.ui.addMessenageIcon(threadId, emoji));
    field.write(field.selection, emoji);
  };
  const updateStatus = (isShown: boolean) => {
    dispatch(uiApp2Actions.ui.updateBackKeyboardExtend(isShown));
    if (!isShown) onClose();
  };
  return name === 'EmojiKeyboard' ? (
    <EmojiKeyboard onPress={pickEmoji} onUpdateStatusKeyboard={updateStatus} />
  ) : (
    <MediaKeyboardScreen height={height} onPress={sendPhotos} onUpdateStatusKeyboard={updateStatus} />
  );
}
