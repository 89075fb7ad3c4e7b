import type { SagaIterator } from 'redux-saga';
import { call, delay, put, race, take } from 'redux-saga/effects';
import { read } from '../../base/read';
import type { Id } from '../../base/types';
import { CURRENT_UI } from '../../session/actions';
import { getAppState } from '../../session/selectors';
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

/** Between the last upload and what is posted with it. A phone lets no time pass for a program that nobody sees, and may end it. */
export function* pauseAfterUpload(): SagaIterator {
  if ((yield* read(getAppState)) !== 'background') yield race([delay(500), take(CURRENT_UI.SET_APP_STATE)]);
}
