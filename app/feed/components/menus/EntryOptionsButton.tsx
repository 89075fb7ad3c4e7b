import { useState } from 'react';
import { ImageButton } from '../../../base/components';
import type { Id } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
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
  const close = () => setOpen(undefined);
  return (
    <>
      <ImageButton icon="ellipsis-horizontal" size={20} color={colorOption} label="Tùy chọn bài viết" onPress={() => setOpen('menu')} />
      {open === 'menu' && <EntryOptionsSheet {...{ groupId, entryId, onRemove }} onClose={close} onSaved={() => setOpen('SAVE_ADD')} />}
      <SaveToCollectionModal idSave={entryId} keyModalCollection={open} onCloseModalCollection={close} />
    </>
  );
}
