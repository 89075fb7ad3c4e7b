import type { ComponentProps } from 'react';
import type { PhotoEntry } from '../../../platform/media/photos';
import { AddLink } from './AddLink';
import { AddTable } from './AddTable';
import { ChooseImage } from './ChooseImage';
import type { ToolIcon } from './ToolButton';
import type { EditorTools } from './tools';

export interface Insert {
  icon: ComponentProps<typeof ToolIcon>['name'];
  color: string;
  label: string;
  run: () => void;
}

const OF_ENTRY = '#9FCD6A';
const OF_TEXT = '#4DB3F7';

export interface PhotoTakers {
  /** Gets photos that go with the entry, beside its text. */
  onAttach: (photos: PhotoEntry[]) => void;
  /** Gets pictures and films for the text. */
  onInsert: (photos: PhotoEntry[]) => void;
}

/** What can be put into a post besides letters. */
export function getInserts({ invoke, open }: EditorTools, { onAttach, onInsert }: PhotoTakers): Insert[] {
  const openPhotos = (title: string, onSelect: (photos: PhotoEntry[]) => void, withFilms = false) => () =>
    open((onClose) => <ChooseImage {...{ title, withFilms, onSelect, onClose }} />);
  return [
    { icon: 'file-image', color: OF_ENTRY, label: 'Chèn ảnh đính kèm', run: openPhotos('Chèn ảnh đính kèm', onAttach) },
    { icon: 'file-image', color: OF_TEXT, label: 'Chèn ảnh vào nội dung', run: openPhotos('Chèn ảnh vào nội dung', onInsert, true) },
    {
      icon: 'table-large',
      color: OF_TEXT,
      label: 'Chèn bảng',
      run: () => open((onClose) => <AddTable onAddTable={(rows, columns) => invoke.tell('editorInsertTable', rows, columns)} onClose={onClose} />),
    },
    {
      icon: 'link',
      color: OF_TEXT,
      label: 'Chèn đường dẫn',
      run: () => open((onClose) => <AddLink onAddLink={(address) => invoke.tell('editorInsertLink', address)} onClose={onClose} />),
    },
  ];
}
