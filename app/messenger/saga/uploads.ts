import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { watchEach } from '../../base/keepAlive';
import type { Id, StoreAction } from '../../base/types';
import { showAlert } from '../../platform/alert';
import type { AttachmentRecord, FailedUpload } from '../../shell/actions';
import { messageUI } from '../actions/messageUI';

interface Uploaded {
  /** The thread. */
  parentId: Id;
  fileUploadSuccess: Record<Id, AttachmentRecord>;
  fileUploadError: FailedUpload[];
}

/** Sends what an upload has stored: documents in one message, photos in the next. */
export const watchMessengerAppUpload = watchEach<StoreAction<Uploaded>>(
  ['MESSENGER_APP_UPLOAD', 'MESSENGER_APP_UPLOAD_ERROR'],
  function* ({ payload: { parentId, fileUploadSuccess, fileUploadError: failed } }) {
    const stored = Object.entries(fileUploadSuccess).filter(([, file]) => file?.data);
    const isImage = ([, { data }]: [Id, AttachmentRecord]) => data.mime?.includes('image') ?? false;
    yield call(sendFiles, parentId, stored.filter((file) => !isImage(file)));
    yield call(sendFiles, parentId, stored.filter(isImage));
    if (failed.length === 0) return;
    const names = failed.flatMap(({ fileName }) => fileName ?? []).join(', ');
    yield call(showAlert, 'Không gửi được tệp', names || `${failed.length} tệp`);
  },
);

function* sendFiles(threadId: Id, files: [Id, AttachmentRecord][]): SagaIterator {
  if (files.length === 0) return;
  yield put(messageUI.sendMessage({ threadId, content: '', files: Object.fromEntries(files), quote: null }));
}
