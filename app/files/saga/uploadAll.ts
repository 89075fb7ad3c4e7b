import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import type { Id } from '../../base/types';
import { uploadUi, type AttachmentRecord, type FailedUpload, type UploadCallbacks } from '../actions';

export interface Uploaded {
  stored: Record<Id, AttachmentRecord>;
  failed: FailedUpload[];
}

/** Uploads files that something is to be posted with, and waits until the last of them has ended. */
export function* uploadAll(
  parentId: Id,
  files: unknown[],
  resizeImage: boolean,
  callBack?: UploadCallbacks,
): SagaIterator<Uploaded> {
  if (files.length === 0) return { stored: {}, failed: [] };
  let finish: (uploaded: Uploaded) => void = () => {};
  const finished = new Promise<Uploaded>((resolve) => void (finish = resolve));
  const finishUpload = (stored: Uploaded['stored'], failed: FailedUpload[]) => finish({ stored, failed });
  yield put(uploadUi.upload(parentId, files, { ...callBack, finishUpload }, undefined, resizeImage));
  return yield call(() => finished);
}
