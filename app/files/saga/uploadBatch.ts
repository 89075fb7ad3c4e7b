import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { tell } from '../../base/fetchEntity';
import { generateUUID } from '../../base/generateUUID';
import type { Id } from '../../base/types';
import type { AttachmentRecord, FailedUpload, Upload } from '../actions';

/** The files of one request, on their way. A parent may have several requests open at once. */
export interface UploadBatch {
  id: Id;
  upload: Upload;
  count: number;
  stored: Record<Id, AttachmentRecord>;
  failed: FailedUpload[];
}

export const openBatch = (upload: Upload, count: number): UploadBatch => ({
  id: upload.id ?? generateUUID(),
  upload,
  count,
  stored: {},
  failed: [],
});

export function* fileStored(batch: UploadBatch, slotId: Id, record: AttachmentRecord): SagaIterator {
  if (batch.upload.uploadToSend) yield call(finish, batch, { [slotId]: record }, []);
  else {
    batch.stored[slotId] = record;
    yield call(finishWhenDone, batch, '');
  }
}

export function* fileFailed(batch: UploadBatch, file: FailedUpload): SagaIterator {
  if (batch.upload.uploadToSend) yield call(finish, batch, {}, [file]);
  else {
    batch.failed.push(file);
    yield call(finishWhenDone, batch, '_ERROR');
  }
}

function* finishWhenDone(batch: UploadBatch, suffix: string): SagaIterator {
  const { stored, failed, count } = batch;
  if (Object.keys(stored).length + failed.length === count) yield call(finish, batch, stored, failed, suffix);
}

/** A caller hears of its files by an action of its choice, or else by its callback. */
function* finish(
  { id, upload }: UploadBatch,
  stored: Record<Id, AttachmentRecord>,
  failed: FailedUpload[],
  suffix = '',
): SagaIterator {
  const { typeAction, callBack, uploadLocal } = upload;
  if (typeAction) {
    yield put({
      type: typeAction + suffix,
      payload: { fileUploadSuccess: stored, fileUploadError: failed, parentId: id },
    });
  } else yield call(tell, callBack?.finishUpload, stored, failed, id, uploadLocal);
}
