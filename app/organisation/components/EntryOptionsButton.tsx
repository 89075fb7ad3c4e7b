import { useState } from 'react';
import { ImageButton } from '../../base/components';
import type { Id } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { EntryOptionsSheet } from './EntryOptionsSheet';

interface Props {
  groupId: Id;
  entryId: Id;
}

export function EntryOptionsButton({ groupId, entryId }: Props) {
  const { colorOption } = useTheme();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ImageButton icon="ellipsis-horizontal" size={20} color={colorOption} label="Tùy chọn bài viết" onPress={() => setOpen(true)} />
      {isOpen && <EntryOptionsSheet groupId={groupId} entryId={entryId} onClose={() => setOpen(false)} />}
    </>
  );
}
