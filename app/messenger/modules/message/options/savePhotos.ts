import type { AttachedFile } from '../../../../base/components/files/files';
import { logFailure } from '../../../../base/logFailure';
import { showAlert } from '../../../../platform/alert';
import { showToast } from '../../../../platform/toast';
import { downloadFileToDevice } from '../bubble/downloadFileToDevice';

/** Puts a message's photos among those of the phone, and says how that went. */
export async function savePhotos(photos: AttachedFile[]) {
  let saved = 0;
  for (const { url, fileName } of photos) {
    try {
      if (!(await downloadFileToDevice(url, fileName, 'fileImage'))) {
        return showAlert('Không lưu được ảnh', 'Hãy cho phép ứng dụng lưu ảnh rồi thử lại.');
      }
      saved += 1;
    } catch (error) {
      logFailure('saving a photo', error);
    }
  }
  if (saved === photos.length) showToast('Đã Lưu');
  else showAlert('Không lưu được ảnh', saved ? `Chỉ lưu được ${saved} trong ${photos.length} ảnh.` : 'Vui lòng thử lại sau.');
}
