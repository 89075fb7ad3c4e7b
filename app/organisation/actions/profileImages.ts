import type { UploadCallbacks } from '../../files/actions';

export const CHANGE_IMAGE_PROFILE = { AVATAR: 'UPLOAD_FILE_IMAGE_AVATAR', COVER: 'UPLOAD_FILE_IMAGE_COVER' };

export interface ImageUpload {
  files?: Iterable<unknown>;
  /** Follows the upload. */
  callback?: UploadCallbacks;
}

const imageUpload = (type: string) => (files: Iterable<unknown>) => ({ type, payload: { files } as ImageUpload });

/** Give the signed-in user another picture. */
export const uploadFileImageAvatar = imageUpload(CHANGE_IMAGE_PROFILE.AVATAR);
export const uploadFileImageCover = imageUpload(CHANGE_IMAGE_PROFILE.COVER);
