import { isMap } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, delay, put, race, take } from 'redux-saga/effects';
import { read } from '../../base/read';
import type { Id } from '../../base/types';
import { CURRENT_UI } from '../../session/actions';
import { getAppState } from '../../session/selectors';
import { uploadUi, type AttachmentRecord, type UploadCallbacks } from '../actions';

const idOf = (file: unknown) => (isMap(file) ? file.get('id') : (file as { id?: Id }).id) as Id | undefined;

/** Uploads files that something is to be posted with, and answers those that were stored, in the order given. */
export function* uploadAll(
  parentId: Id,
  files: unknown[],
  resizeImage: boolean,
  callBack?: UploadCallbacks,
): SagaIterator<AttachmentRecord[]> {
  if (files.length === 0) return [];
  let finishUpload: (stored: Record<Id, AttachmentRecord>) => void = () => {};
  const finished = new Promise<Record<Id, AttachmentRecord>>((resolve) => void (finishUpload = resolve));
  yield put(uploadUi.upload(parentId, files, { ...callBack, finishUpload }, undefined, resizeImage));
  const placeOf = ({ data }: AttachmentRecord) => files.findIndex((file) => idOf(file) === data.offlineId);
  const stored = Object.values((yield call(() => finished)) as Record<Id, AttachmentRecord>);
  return stored.sort((one, other) => placeOf(one) - placeOf(other));
}

/** Pauses before the post that names the uploaded files. Not in the background: phones stop timers there, and may end the program. */
export function* pauseAfterUpload(): SagaIterator {
  if ((yield* read(getAppState)) !== 'background') yield race([delay(500), take(CURRENT_UI.SET_APP_STATE)]);
}
