export { deleteFileCopies, makeFileCopies } from './fileCopies';
export { doUploadFile, UploadSaga } from './upload';
export { pauseAfterUpload, uploadAll } from './uploadAll';
export { sendWithFiles, showWithFiles } from './sendWithFiles';
export { uploadHeld } from './uploadHeld';
