import { useDispatch } from 'react-redux';
import { uiApp2Actions, uiAppActions } from '../../../messenger/actions';
import type { PhotoEntry } from '../../../platform/media/photos';
import { ScreenStart } from '../../../platform/screenStart';
import type { Id } from '../../types';
import { EmojiKeyboardTabs } from '../emojiKeyboard/EmojiKeyboardTabs';
import { MediaKeyboardScreen } from '../photos/MediaKeyboardScreen';
import type { FieldStore } from '../richText';

export type KeyboardName = 'EmojiKeyboard' | 'MediaKeyboard';
/** What an input asks for: one of our keyboards, or the system's. */
export type InputFocus = KeyboardName | 'InputFocus';

export interface PhotoKeyboardProps {
  /** Gets the photos in the order in which they were chosen. */
  onPhotos: (photos: PhotoEntry[]) => void;
  /** The first one that is touched is taken. */
  isSinglePhoto?: boolean;
}

interface Props extends PhotoKeyboardProps {
  name: KeyboardName;
  /** The thread or entry that is written to. */
  parentId: Id;
  field: FieldStore;
  height: number;
  onClose: () => void;
}

/** What can stand in the system keyboard's place while somebody writes. */
export function InputKeyboard({ name, parentId, field, height, onClose, onPhotos, isSinglePhoto }: Props) {
  const dispatch = useDispatch();
  const pickEmoji = (emoji: string) => {
    dispatch(uiAppActions.ui.addMessenageIcon(parentId, emoji));
    field.write(field.selection, emoji);
  };
  const updateStatus = (isShown: boolean) => {
    dispatch(uiApp2Actions.ui.updateBackKeyboardExtend(isShown));
    if (!isShown) onClose();
  };
  const takePhotos = (photos: PhotoEntry[]) => {
    onPhotos(photos);
    if (isSinglePhoto) onClose();
  };
  return name === 'EmojiKeyboard' ? (
    <EmojiKeyboardTabs onPress={pickEmoji} onUpdateStatusKeyboard={updateStatus} />
  ) : (
    <>
      {/* The Tab key would come there through the field, which puts the photos away. */}
      <ScreenStart hasSlidIn name="Chọn ảnh" />
      <MediaKeyboardScreen height={height} isSingle={isSinglePhoto} onPress={takePhotos} onUpdateStatusKeyboard={updateStatus} />
    </>
  );
}
