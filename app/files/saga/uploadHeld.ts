import { OrderedMap } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import type { Id } from '../../base/types';
import type { FileDescriptor } from '../../platform/deviceFiles/files';
import { findFile } from '../../platform/deviceFiles/fileCopies';
import type { AttachmentRecord } from '../actions';
import { uploadAll } from './uploadAll';

/** A file's record in state, of whatever feature. */
interface HeldFile {
  toJS(): unknown;
}

/** Uploads files that state holds; answers those that were stored, by the ids that they had, in the order given. */
export function* uploadHeld(
  parentId: Id,
  files: Iterable<[Id, HeldFile]>,
  resizeImage: boolean,
): SagaIterator<OrderedMap<Id, AttachmentRecord>> {
  const descriptors: (FileDescriptor & { id: Id })[] = [];
  for (const [id, file] of files) {
    const { data } = file.toJS() as { data: { url: string; mime?: string; name?: string } };
    descriptors.push({ id, uri: yield call(findFile, id, data.url), type: data.mime, name: data.name });
  }
  const stored = yield* uploadAll(parentId, descriptors, resizeImage);
  return OrderedMap(stored.map((record) => [record.data.offlineId!, record]));
}
