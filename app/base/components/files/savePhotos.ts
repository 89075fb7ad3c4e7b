import { logFailure } from '../../logFailure';
import { showAlert } from '../../../platform/alert';
import { downloadFileToDevice } from './downloadFileToDevice';
import type { AttachedFile } from './files';

export type SavedPhoto = Pick<AttachedFile, 'url' | 'fileName'>;

/** Puts photos among those of the phone. Resolves with whether all of them are there; the user has been told what isn't. */
export async function savePhotos(photos: SavedPhoto[]): Promise<boolean> {
  let saved = 0;
  for (const { url, fileName } of photos) {
    try {
      if (!(await downloadFileToDevice(url, fileName || nameIn(url), 'fileImage'))) {
        showAlert('Không lưu được ảnh', 'Hãy cho phép ứng dụng lưu ảnh rồi thử lại.');
        return false;
      }
      saved += 1;
    } catch (error) {
      logFailure('saving a photo', error);
    }
  }
  if (saved === photos.length) return true;
  showAlert('Không lưu được ảnh', saved ? `Chỉ lưu được ${saved} trong ${photos.length} ảnh.` : 'Vui lòng thử lại sau.');
  return false;
}

/** The last part of the address. Phones know a picture by its ending. */
function nameIn(url: string) {
  const name = url.replace(/[?#].*/, '').split('/').at(-1)!;
  return /\.\w+$/.test(name) ? name : `${name || 'photo'}.jpg`;
}
