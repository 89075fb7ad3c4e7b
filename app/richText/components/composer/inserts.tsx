import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { uploadUi } from '../../../files/actions';
import type { PhotoEntry } from '../../../platform/photos';
import { showToast } from '../../../platform/toast';
import type { UploadedFile } from '../../editorPage';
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

/** What can be put into a post besides letters. Pictures for its text are uploaded first, so that it refers to stored ones. */
export function useInserts({ invoke, open }: EditorTools, attach: (photos: PhotoEntry[]) => void): Insert[] {
  const dispatch = useDispatch();
  const upload = (photos: PhotoEntry[]) =>
    dispatch(uploadUi.upload(undefined, photos, {
      finishUpload(stored, failed) {
        for (const file of Object.values(stored)) if (file.data) invoke.tell('editorInsertImage', file as unknown as UploadedFile);
        if (failed.length > 0) showToast('Có ảnh chưa tải lên được. Hãy thử lại.');
      },
    }));
  const openPhotos = (title: string, onSelect: (photos: PhotoEntry[]) => void) => () =>
    open((onClose) => <ChooseImage {...{ title, onSelect, onClose }} />);
  return [
    { icon: 'file-image', color: OF_ENTRY, label: 'Chèn ảnh đính kèm', run: openPhotos('Chèn ảnh đính kèm', attach) },
    { icon: 'file-image', color: OF_TEXT, label: 'Chèn ảnh vào nội dung', run: openPhotos('Chèn ảnh vào nội dung', upload) },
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
