import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ImageButton } from '../../../base/components';
import type { Id, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { EditorPageAtHand } from '../../../richText/components/composer/EditorPageAtHand';
import { mayEditEntry } from '../../selectors';
import { SaveToCollectionModal } from '../collections/SaveToCollectionModal';
import { EntryOptionsSheet } from './EntryOptionsSheet';

interface Props {
  groupId: Id;
  entryId: Id;
  /** Called when the user deletes the entry. */
  onRemove?: () => void;
}

export function EntryOptionsButton({ groupId, entryId, onRemove }: Props) {
  const { colorOption } = useTheme();
  const [open, setOpen] = useState<'menu' | 'SAVE_ADD'>();
  const [wasOpened, setWasOpened] = useState(false);
  const mayEditNext = useSelector((state: RootState) => wasOpened && mayEditEntry(state, groupId, entryId));
  const close = () => setOpen(undefined);
  const openMenu = () => {
    setOpen('menu');
    setWasOpened(true);
  };
  return (
    <>
      <ImageButton icon="ellipsis-horizontal" size={20} color={colorOption} label="Tùy chọn bài viết" onPress={openMenu} />
      {open === 'menu' && <EntryOptionsSheet {...{ groupId, entryId, onRemove }} onClose={close} onSaved={() => setOpen('SAVE_ADD')} />}
      {mayEditNext && <EditorPageAtHand pause={0} />}
      <SaveToCollectionModal idSave={entryId} keyModalCollection={open} onCloseModalCollection={close} />
    </>
  );
}
