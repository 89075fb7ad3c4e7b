import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { generateUUID } from '../../../base/generateUUID';
import { uploadUi } from '../../../files/actions';
import type { PhotoEntry } from '../../../platform/photos';
import { showToast } from '../../../platform/toast';
import type { UploadedFile } from '../../editorPage';
import type { EditorHandle } from './EditorWebView';

/** Puts pictures and films into the text once they are stored, so that it refers to nothing that only this phone has. */
export function useMediaUpload(editor: EditorHandle | null) {
  const dispatch = useDispatch();
  const running = useRef(0);
  const next = useRef<() => void>(undefined);
  const [isWaiting, setWaiting] = useState(false);

  const finish = (run: (() => void) | undefined) => {
    next.current = undefined;
    setWaiting(false);
    run?.();
  };
  const upload = (photos: PhotoEntry[]) => {
    const files = photos.map((photo) => ({ ...photo, id: generateUUID() }));
    running.current += 1;
    dispatch(uploadUi.upload(undefined, files, {
      finishUpload(stored, failed) {
        for (const file of Object.values(stored)) if (file.data) editor?.invoke.tell('editorInsertImage', file as unknown as UploadedFile);
        running.current -= 1;
        if (failed.length > 0) {
          // By the numbers that they were chosen with.
          const places = files.flatMap(({ id }, index) => (failed.some(({ offlineId }) => offlineId === id) ? [index + 1] : []));
          showToast(`Chưa tải lên được ảnh hoặc phim số ${places.join(', ')}. Hãy chọn lại.`, { duration: 'long' });
          finish(undefined);
        } else if (running.current === 0) finish(next.current);
      },
    }));
  };
  /** Runs at once, or when the last is stored; not if one fails, so that its writer can decide. */
  const afterUploads = (run: () => void) => {
    if (running.current === 0) return run();
    next.current = run;
    setWaiting(true);
  };
  return { upload, afterUploads, isWaiting };
}
